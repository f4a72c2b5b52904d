import { Worker } from 'node:worker_threads';

/**
 * Runs jobs on a worker thread, one at a time. The thread gets each job as a message, and answers with one
 * message. If a job crashes the thread or takes longer than `limit` milliseconds, only that job fails, and
 * the next gets a new thread.
 */
export function openThread<Job>(file: string, limit: number) {
  let worker: Worker | undefined;
  let queue: Promise<unknown> = Promise.resolve();
  let current: { resolve: (result: unknown) => void; reject: (error: Error) => void } | undefined;

  function drop(broken: Worker, error: Error) {
    if (broken !== worker) return;
    worker = undefined;
    void broken.terminate();
    current?.reject(error);
  }

  function start() {
    // Doesn't pass on the options that this process was started with, because they aren't meant for the
    // thread.
    const started = new Worker(file, { execArgv: [] });
    started.on('message', (result) => started === worker && current?.resolve(result));
    started.on('error', (error) => drop(started, error));
    started.on('exit', () => drop(started, new Error('The thread has ended.')));
    // An idle thread doesn't keep the process alive. While a job is running, its timer does.
    started.unref();
    return started;
  }

  const wake = () => (worker ??= start());

  function work(job: Job) {
    const busy = wake();
    const timer = setTimeout(() => drop(busy, new Error('The thread is stuck.')), limit);
    return new Promise((resolve, reject) => {
      current = { resolve, reject };
      busy.postMessage(job);
    }).finally(() => clearTimeout(timer));
  }

  return {
    /** Starts the thread before its first job. */
    wake: () => void wake(),
    run<Result>(job: Job) {
      const result = queue.then(() => work(job));
      queue = result.catch(() => {});
      return result as Promise<Result>;
    },
  };
}
