/** Measurements that only the English list offers. A plan that was made in English may have them. */
export default `
Attention = Внимание
Blood pressure = Артериальное давление
Calories Burned = Сожжённые калории
Calories Consumed = Калории с едой
Energy = Энергия
Heart Rate Variability = Вариабельность пульса
Memory = Память
Pain = Боль
Weight = Вес
`;
