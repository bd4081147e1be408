i.sert into t (a) values t set 1; o t (a) values t set 1; delete frXomיייייייייייייייייייייייÿÿÿÿÿÿÿי t where a```````````````p```````````````d``````` = 1
