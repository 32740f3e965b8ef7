/** Measurements that only the English list offers. A plan that was made in English may have them. */
export default `
Attention = Attention
Blood pressure = Tension artérielle
Calories Burned = Calories dépensées
Calories Consumed = Calories consommées
Energy = Énergie
Heart Rate Variability = Variabilité de la fréquence cardiaque
Memory = Mémoire
Pain = Douleur
Weight = Poids
`;
