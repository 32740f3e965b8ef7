/** What things were called before: logs of earlier days may have these names. */
export default `
Drooping face = 얼굴 처짐
Learning disability = 학습 장애
`;
