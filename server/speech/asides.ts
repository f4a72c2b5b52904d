/** What may be said besides, and leaves an answer what it is, by how the answer begins. */
const ASIDES = [
  {
    beginning: /^(I'm feeling|I'm not|I'm|I feel|I don't feel)(?= )/,
    within: ['very', 'so', 'really', 'a bit', 'a little', 'quite', 'too', 'just'],
    after: ['today', 'now'],
  },
  { beginning: /^I(?= (like|love|enjoy) )/, within: ['really'], after: ['very much', 'a lot'] },
  {
    beginning: /^I(?= )/,
    within: ['often', 'usually', 'sometimes', 'always'],
    after: ['every day'],
  },
];

/** What else a sentence may be said as: "I'm tired." as "I'm so tired today." */
export function wordingsOf(sentence: string) {
  const asides = ASIDES.find(({ beginning }) => beginning.test(sentence));
  if (!asides) return [];
  const begun = asides.within.map((aside) => sentence.replace(asides.beginning, `$& ${aside}`));
  const ended = [sentence, ...begun].flatMap((text) =>
    asides.after.map((aside) => text.replace(/(?=[,.?!])/, ` ${aside}`)),
  );
  return [...begun, ...ended];
}
