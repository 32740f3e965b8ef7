import * as addresses from '@/platform/openAddress';
import { call } from './contact';

test.each([
  ['+49 (0)761 555-0199', 'tel:+497615550199'],
  ['0044 (0) 20 7946 0018', 'tel:00442079460018'],
  ['(+41)-(0)44 555 01 99', 'tel:+41445550199'],
  ['+39 (0)6 5550 1234', 'tel:+390655501234'],
  ['(0761) 555 0199', 'tel:07615550199'],
  ['٠١٢٣ ٤٥٦ ٧٨٩٠', 'tel:01234567890'],
])('dials a number as it is printed: %s', async (number, address) => {
  const open = jest.spyOn(addresses, 'openAddress').mockResolvedValue(true);
  await call(number);
  expect(open).toHaveBeenCalledWith(address);
});
