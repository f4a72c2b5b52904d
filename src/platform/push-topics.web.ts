/** Browsers know no push topics. */
export const pushTopics = {
  subscribe: async (_topic: string) => {},
  unsubscribe: async (_topic: string) => {},
};
