/** The panel in which people of a world talk with the learner. */
export const Conversation = () => null;
