export type Sentence = [en: string, vi: string];

/** What a word is taught with. Its meaning and its sound stand in the dictionary. */
export interface WordEntry {
  /** A Vietnamese sentence around the English word, from which its meaning can be guessed. */
  mixed: string;
  /** Spoken in the word's clip. Short: the step leaves two seconds after it has begun. */
  heard: Sentence;
  /** Leaves room for no other word of its level. */
  read: Sentence;
  /** Its picture shows it so plainly that the learner can be asked to name it. */
  isPictured?: true;
  /** Some words of `read`, the same with the word where a learner might put it, and their roles. */
  order?: [right: string, wrong: string, roles: string];
}

export interface PhraseEntry {
  meaning: string;
  pronunciation: string;
  /** The phrase is drawn in lower case unless it comes first, so one with an "I" does. */
  mixed: string;
  heard: Sentence;
  /** The phrase where it makes no sense. */
  misused: Sentence;
  /** What somebody says, the reply with the phrase, and replies that miss the point. */
  talk: { cue: string; reply: Sentence; wrong: string[] };
}

export interface FunFacts {
  scene: string;
  facts: [title: string, text: string][];
}

export interface StructureEntry {
  /** In Vietnamese: what it is good for. */
  name: string;
  /** The words that stay and the place to fill, in both languages. */
  en: [fixed: string, open: 'N' | 'V' | 'V-ing'];
  vi: [fixed: string, open: string];
  /** A small story in two halves that makes the structure wanted. "_" sets words off. */
  story: { scene: string; need: string[]; rescue: string[] };
  /** Each begins with the words that stay. */
  examples: [Sentence, Sentence];
  tip: string;
  /** The first scene and the first choice are the right ones. */
  picture: { sentence: string; scenes: string[] };
  gap: { scene: string; question: string; choices: string[] };
  arrange: Sentence;
  sort: { right: string[]; wrong: string[] };
}
