import type { Write } from '@/domain/records/writes';
import { offlineWrite } from '@/services/offlineWrite';

interface Order extends Write {
  data: { data: { id: number }[] };
}

const rowsOf = ({ data, changed }: Order): string =>
  JSON.stringify([changed, data.data?.map(({ id }) => id).sort()]);

/** Stores a new order. Whoever moves a row by many places sends the last one only. */
export const keepOrder = (order: Write): Promise<void> =>
  offlineWrite({
    patches(changes) {
      const { queue } = changes;
      const last = queue.all().findLast(({ path }) => path === order.path);
      if (last && queue.isOpen(last) && rowsOf(last) === rowsOf(order)) queue.remove(last);
      changes.write(order);
    },
  });
