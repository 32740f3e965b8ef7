import dayjs from 'dayjs';

/** Languages that write 0.5 with a point; the others write 0,5. */
const withPoint = ['en', 'hi', 'ja', 'ko', 'zh-cn'];

/** A number as the current language writes it. What a program reads again stays as it is. */
export const numberText = (number: number | string): string =>
  withPoint.includes(dayjs.locale()) ? String(number) : String(number).replace('.', ',');
