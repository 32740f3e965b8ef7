import type { Write } from '@/domain/records/writes';
import { offlineWrite } from '@/services/offlineWrite';

interface OrderWrite extends Write {
  data: { data: { id: number }[] };
}

/** Returns the same text for two orders of the same items. */
const describeContent = ({ data, changed }: OrderWrite): string =>
  JSON.stringify([changed, data.data?.map(({ id }) => id).sort()]);

/**
 * Saves a new order. It replaces an unsent one of the same items, so that moving an item step by step
 * sends one request.
 */
export const saveOrder = (order: Write): Promise<void> =>
  offlineWrite({
    patches(tx) {
      const { queue } = tx;
      const lastWrite = queue.all().findLast(({ path }) => path === order.path);
      if (lastWrite && queue.isOpen(lastWrite) && describeContent(lastWrite) === describeContent(order))
        queue.remove(lastWrite);
      tx.write(order);
    },
  });
