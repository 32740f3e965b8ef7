/** Measurements that only the English list offers. A plan that was made in English may have them. */
export default `
Attention = ध्यान लगाना
Blood pressure = ब्लड प्रेशर
Calories Burned = खर्च हुई कैलोरी
Calories Consumed = खाई गई कैलोरी
Energy = ऊर्जा
Heart Rate Variability = धड़कन का उतार-चढ़ाव (HRV)
Memory = याददाश्त
Pain = दर्द
Weight = वज़न
`;
