UPDATE (Orders INNER JOIN Customers ON Orders.CustomerID = Customers.ID) INNER JOIN Towns ON Customers.Town = Towns.ID SET Orders.Freight = [Freight]*1.1, Orders.Shipped = Date()
WHERE (((Towns.Name)="Bern"));
DELETE Orders.*, Orders.Shipped FROM Orders WHERE (((Orders.Shipped)<#1/1/1999#));
DELETE FROM Log

INSERT INTO Archive ( ID, [Order Date] )
SELECT Orders.ID, Orders.[Order Date] FROM Orders WHERE Orders.ID Not In (SELECT ID FROM Archive)
INSERT INTO Towns (ID, Name) VALUES (1, "Bern")
INSERT t VALUES (Null, 2.5, True)
INSERT INTO t (No) SELECT Yes
UPDATE t SET (a, b) = (SELECT c, d FROM u), @v = 1 FROM u

CREATE TABLE Orders (ID COUNTER CONSTRAINT pk PRIMARY KEY, Name TEXT(50) NOT NULL, Price NUMERIC(10, 2), Notes MEMO, Paid YESNO, Customer LONG REFERENCES Customers (ID) ON DELETE SET NULL,
  CONSTRAINT fk FOREIGN KEY (Town) REFERENCES Towns (ID) ON UPDATE SET NULL, UNIQUE (Name, Price));
CREATE TABLE Copy (a, b) AS SELECT c, d FROM t;

CREATE UNIQUE INDEX ByName ON Orders (Name DESC, Price) WITH IGNORE NULL
CREATE INDEX ByCase ON Orders (UCase(Name))
ALTER TABLE Orders ADD Weight DOUBLE, Store INTEGER REFERENCES Stores ON DELETE SET NULL
DROP INDEX ByName
DROP TABLE Orders, Archive;;
