/** Milliseconds in which reports gather: one request then serves them all. */
const GATHERING = 1000;

/** The most that wait for a connection; the oldest go first. */
const CAPACITY = 200;

interface Waiting<Item> {
  item: Item;
  onSent: () => void;
  onDropped: (reason: Error) => void;
}

/**
 * Sends reports in batches. What could not be sent waits for the next report. The promise of a
 * report ends when it has been sent, or is given up.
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
      // They stay for the next time.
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
