import * as addresses from '@/platform/openAddress';
import { call } from './contact';

test.each([
  ['+49 (0)761 555-0199', 'tel:+497615550199'],
  ['0044 (0) 20 7946 0018', 'tel:00442079460018'],
  ['(0761) 555 0199', 'tel:07615550199'],
])('dials a number as it is printed: %s', async (number, address) => {
  const open = jest.spyOn(addresses, 'openAddress').mockResolvedValue(true);
  await call(number);
  expect(open).toHaveBeenCalledWith(address);
});
