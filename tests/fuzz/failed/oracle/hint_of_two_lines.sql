select/*+
*/e from b