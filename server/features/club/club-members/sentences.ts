/** What played members say beside words, clues, questions and their own answers. */
export const SENTENCES = {
  greeting: 'Hello! I am a computer, but I love to talk.',
  anotherClue: 'Can you give me another clue?',
  nextTopic: 'Let us turn to the next topic.',
  agreement: 'That sounds nice!',
};
