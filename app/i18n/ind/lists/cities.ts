export default `
Algiers = Aljir
Athens = Athena
Baghdad = Bagdad
Belgrade = Beograd
Brussels = Brussel
Cairo = Kairo
Copenhagen = Kopenhagen
Damascus = Damaskus
Geneva = Jenewa
Jerusalem = Yerusalem
Lisbon = Lisboa
Mecca = Makkah
Mexico City = Kota Meksiko
Moscow = Moskwa
Prague = Praha
Rome = Roma
Saint Petersburg = Sankt-Peterburg
Singapore = Singapura
Tehran = Teheran
The Hague = Den Haag
Vienna = Wina
Warsaw = Warsawa
`;
