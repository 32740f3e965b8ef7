/** What things were called before: logs of earlier days may have these names. */
export default `
Baking = Cuocere al forno
Baseball = Gioco del baseball
Bowling = Gioco dei birilli
Cricket = Gioco del cricket
Dead bug = Insetto sulla schiena
Pole dance = Danza al palo
Seated Boxing = Pugilato sulla sedia
Urgency = Urgenza
`;
