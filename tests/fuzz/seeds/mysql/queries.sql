select distinct high_priority sql_calc_found_rows a, b as 'x y', c d, t.*, count(*) from shop.order t use index (i1, i2) ignore key for order by (i3) where a = @v and b <=> @@session.x group by a desc, b having count(distinct c) > 1 order by 1 desc, b using < limit 5, 10 for update;

select a into @a, b from t left outer join u on t.id = u.id cross join v natural join w join (select 1 x) s using (x) limit 10 offset 5 lock in share mode;

(select a from t limit 1) order by a limit 2;

((select a from t order by a) limit 1) union all (select b from (u inner join v on 1 = 1) j) minus distinct select 3 order by 1;

select a from t having b > 1 group by a into v;

select cast(a as unsigned integer), cast(b as char(10) charset utf8), convert(c, decimal(10, 2)), convert(d using utf8), trim(leading 'x' from s), substring(s from 2 for 3), extract(year_month from d), date_add(d, interval n + 1 day), timestampdiff(month, a, b), group_concat(distinct a, b order by b desc separator ';'), if(a, b, c), left(s, 2), interval(5, 1, 10) from t;

select case a when 1 then 'one' else 'many' end, binary a collate utf8_bin, a div 2 mod 3, !a, ~b, a || b, 0xFF, 0b101, 2nd, t.2nd, a*.5, a=@@x, a&@x, a--1, x'0F', 'it\'s', "5\" disk", `a``b`, ? from t # the rest
where (a, b) in (select c, d from u) and a not between 1 and 2 and b not like 'a%' escape '!' xor c is not true or d > all (select 1) or exists (select 1) and e not in (1, 2) and f regexp '^a' and g = true and h is of (int);
