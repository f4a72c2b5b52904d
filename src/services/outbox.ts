/** How long reports are collected before they are sent, in milliseconds. */
const GATHERING = 1000;

/** How many reports can wait for a connection. Beyond that, the oldest are dropped. */
const CAPACITY = 200;

interface Waiting<Item> {
  item: Item;
  onSent: () => void;
  onDropped: (reason: Error) => void;
}

/**
 * Makes a function that sends reports in batches. Reports that couldn't be sent are sent together with the
 * next one. The promise of a report resolves when it has been sent, and rejects when it is dropped.
 */
export function makeOutbox<Item>(batchSize: number, send: (items: Item[]) => Promise<unknown>) {
  const waiting: Waiting<Item>[] = [];
  let isScheduled = false;

  const empty = async () => {
    try {
      while (waiting.length > 0) {
        const batch = waiting.slice(0, batchSize);
        await send(batch.map(({ item }) => item));
        batch.forEach((sent) => {
          const index = waiting.indexOf(sent);
          if (index >= 0) waiting.splice(index, 1);
          sent.onSent();
        });
      }
    } catch {
      // The reports stay in the queue, and are sent with the next one.
    } finally {
      isScheduled = false;
    }
  };

  return (item: Item) =>
    new Promise<void>((onSent, onDropped) => {
      waiting.push({ item, onSent, onDropped });
      if (waiting.length > CAPACITY) waiting.shift()?.onDropped(new Error('No connection.'));
      if (isScheduled) return;
      isScheduled = true;
      setTimeout(empty, GATHERING);
    });
}
