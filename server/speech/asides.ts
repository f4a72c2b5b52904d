/**
 * Words that fit into an answer without changing its meaning. Which words fit depends on how the answer
 * begins.
 */
const ASIDES = [
  {
    beginning: /^(I'm feeling|I'm not|I'm|I feel|I don't feel)(?= )/,
    within: ['very', 'so', 'really', 'a bit', 'a little', 'quite', 'too', 'just'],
    after: ['today', 'now'],
  },
  {
    beginning: /^I(?= (like|love|enjoy) )/,
    within: ['really'],
    after: ['very much', 'a lot', 'in my free time'],
  },
  {
    beginning: /^I(?= )/,
    within: ['often', 'usually', 'sometimes', 'always'],
    after: ['every day', 'in my free time'],
  },
];

/** Other ways to say a sentence, with such words added: "I'm tired." as "I'm so tired today." */
export function wordingsOf(sentence: string) {
  const asides = ASIDES.find(({ beginning }) => beginning.test(sentence));
  if (!asides) return [];
  const begun = asides.within.map((aside) => sentence.replace(asides.beginning, `$& ${aside}`));
  const ended = [sentence, ...begun].flatMap((text) =>
    asides.after.map((aside) => text.replace(/(?=[,.?!])/, ` ${aside}`)),
  );
  return [...begun, ...ended];
}
