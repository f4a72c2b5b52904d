/** What members say besides the words, clues, questions and answers of the cards. */
export const SENTENCES = {
  greeting: 'Hello! I am a computer, but I love to talk.',
  anotherClue: 'Can you give me another clue?',
  nextTopic: 'Let us turn to the next topic.',
  agreement: 'That sounds nice!',
};
