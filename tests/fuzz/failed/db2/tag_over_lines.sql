if{{a 
 }}