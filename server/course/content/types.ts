export type Sentence = [en: string, vi: string];

/** Some words of a sentence, the same with one of them where a learner might put it, and their roles. */
export type WordOrder = [right: string, wrong: string, roles: string];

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
  /** In `read`. */
  order?: WordOrder;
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

/** What a sentence of the communication road is taught with, beyond its lesson's two titles. */
export interface SentenceEntry {
  ipa: string;
  scene: string;
  /** What somebody says. The sentence is a reply to it, and so is its variant. */
  cue: Sentence;
  variant: Sentence;
  /** Whoever is to say the sentence in English may say its variant. */
  isAlike?: true;
  /** It stands in the middle or at the end of the sentence and of its variant. */
  word: [en: string, ipa: string, wordClass: string, vi: string];
  /** A Vietnamese sentence around the word, from which its meaning can be guessed. */
  mixed?: string;
  /** In the variant. */
  order?: WordOrder;
  /** A word of the variant, with a scene that shows it plainly. */
  pictured?: string;
  pattern?: PatternEntry;
  extension?: ExtensionEntry;
}

/** The sentence and its variant begin with the same words. "_" sets words off. */
export interface PatternEntry {
  /** The words that stay and the place to fill, in both languages. */
  en: [fixed: string, open: string];
  vi: [fixed: string, open: string];
  /** Who meets whom, and what the other one wants to know. */
  setting: string;
  need: string;
  tip: string;
}

/** A longer answer: two ideas and the word that joins them. */
export interface ExtensionEntry {
  /** An idea's key words stand between "<hide>" tags, with the full stop if it follows them. */
  ideas: [Idea, Idea];
  link: Sentence;
}

interface Idea {
  role: string;
  question: string;
  answer: Sentence;
}
