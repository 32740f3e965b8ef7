/** What things were called before: logs of earlier days may have these names. */
export default `
Learning disability = सीखने की अक्षमता
`;
