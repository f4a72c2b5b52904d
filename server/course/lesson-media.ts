/** Somebody says this. */
export interface Line {
  who: 'woman' | 'man';
  en: string;
  vi: string;
}

export interface Moment {
  start: number;
  end: number;
}

/** A shot shows a scene of its own while its lines are said. */
export interface FilmedLine extends Line {
  /** A scene of `art/lessons/film-scenes.mjs`, until another follows. */
  scene?: string;
}

export interface FilmLine extends FilmedLine {
  /** Films to dub have these: how the line sounds, and which of its words are stressed. */
  ipa?: string;
  stress?: string[];
}

/** A stretch of a film that shows a mouth from the side and from in front. */
export interface SoundScene {
  /** The sign that stands over it. */
  sign: string;
  /** What to watch, in Vietnamese. */
  text: string;
  /** Said twice. Without one it is the sound alone. */
  word?: string;
  /** The learner has to find out what the word is. */
  isSecret?: true;
}

/** Drawn by `art/lessons/small-talk.mjs`. */
export type TalkPlace =
  'morning' | 'noon' | 'showers' | 'rain' | 'night' | 'kitchen' | 'cinema' | 'reception' | 'office';

/** Somebody sits at a table and says the sentence. */
export interface TableShot {
  place: TalkPlace;
  /** What lies on the table: a ready-made drawing. */
  thing: string;
  sentence: string;
}

export type WorldPlace = 'town' | 'island';

/**
 * How exercises name their pictures, sounds and clips. The server answers with addresses; the script
 * that makes the files answers by making them, so the two can't drift apart.
 */
export interface LessonMedia {
  /** The picture of a word or phrase. */
  scene(name: string): string;
  voice(text: string): string;
  /** Quibo says the sentence before a scene. */
  clip(scene: string, sentence: string): string;
  /** Quibo says the word slowly, seen from close by. */
  closeUp(text: string): string;
  face(mood: 'thinking' | 'cheering'): string;
  /** Somebody of the course chats with the learner, on a film that fills a phone's screen. */
  smallTalk(name: string, who: string, shots: TableShot[], secondsEach: number): string;
  /** Fills a phone's screen, and shows newcomers what awaits them. */
  welcome(): string;
  /** Somebody orders a coffee, on a film that fills a phone's screen. */
  coffeeOrder(): string;
  /** Explains the speaking club, on another. */
  clubGuide(): string;
  /** Fills the screen behind a talk: who talks with the learner, or else Quibo, and where. */
  backdrop(scene: string, who?: string): string;
  /** What somebody says in a talk with the tutor. */
  line(text: string, voice: 'woman' | 'man'): string;
  /** How a figure's mouth moves while it says that. */
  lips(text: string, voice: 'woman' | 'man'): string;
  /** Somebody or something that moves, or the ground of a world. */
  figure(name: string): string;
  /** The sounds of a place: one that greets, and one that goes round and round. */
  greeting(place: string): string;
  ambience(place: string): string;
  /** Silence, for a line in Vietnamese: the course has no voice for it. */
  pause(): string;
  /** Several lines one after the other. */
  passage(name: string, lines: Line[]): string;
  /** A film in which people talk, and the part of it with one of its lines. */
  talkFilm(name: string, lines: FilmedLine[]): string;
  excerpt(film: string, line: number, moment: Moment): string;
  /** A small scene with music, the same without its voices, and a picture of it. */
  shortFilm(name: string, lines: FilmLine[]): string;
  filmToDub(name: string, lines: FilmLine[]): string;
  filmPicture(name: string, lines: FilmLine[]): string;
  /** What goes round and round in those. */
  dubMusic(): string;
  /** What is heard in a world to walk through: its music, which goes round, and the click of its buttons. */
  worldMusic(place: WorldPlace): string;
  worldClick(): string;
  /** A mouth that says the word slowly. */
  mouth(word: string): string;
  /** A mouth shows how sounds are made, on a wide film or one as tall as a phone. */
  soundFilm(name: string, scenes: SoundScene[], shape: 'wide' | 'tall'): string;
  soundPicture(name: string, sign: string): string;
}

const slug = (text: string) =>
  text
    .toLowerCase()
    .replaceAll("'", '')
    .match(/[a-z0-9]+/g)
    ?.join('-');

/** `locate` gets a path below the course's media folder. */
export const lessonMedia = (locate: (path: string) => string): LessonMedia => ({
  scene: (name) => locate(`scenes/${slug(name)}.webp`),
  voice: (text) => locate(`voices/${slug(text)}.mp3`),
  clip: (_scene, sentence) => locate(`clips/${slug(sentence)}.mp4`),
  closeUp: (text) => locate(`close-ups/${slug(text)}.mp4`),
  face: (mood) => locate(`faces/${mood}.webp`),
  smallTalk: (name) => locate(`films/small-talk-${slug(name)}.mp4`),
  welcome: () => locate('films/welcome.mp4'),
  coffeeOrder: () => locate('films/coffee-order.mp4'),
  clubGuide: () => locate('films/club-guide.mp4'),
  backdrop: (scene, who) => locate(`backdrops/${slug([scene, who].join(' '))}.webp`),
  line: (text, voice) => locate(`lines/${voice}/${slug(text)}.mp3`),
  lips: (text, voice) => locate(`lips/${voice}/${slug(text)}.json`),
  figure: (name) => locate(`figures/${name}.json`),
  greeting: (place) => locate(`sounds/${place}-greeting.mp3`),
  ambience: (place) => locate(`sounds/${place}.mp3`),
  pause: () => locate('sounds/pause.mp3'),
  passage: (name) => locate(`passages/${slug(name)}.mp3`),
  talkFilm: (name) => locate(`films/${slug(name)}.mp4`),
  excerpt: (film, line) => locate(`films/${slug(film)}-${line}.mp4`),
  shortFilm: (name) => locate(`films/${slug(name)}.mp4`),
  filmToDub: (name) => locate(`films/${slug(name)}-to-dub.mp4`),
  filmPicture: (name) => locate(`films/${slug(name)}.webp`),
  dubMusic: () => locate('sounds/dub-music.wav'),
  worldMusic: (place) => locate(`sounds/world-${place}.mp3`),
  worldClick: () => locate('sounds/world-click.mp3'),
  mouth: (word) => locate(`mouths/${slug(word)}.mp4`),
  soundFilm: (name) => locate(`mouths/sound-${name}.mp4`),
  soundPicture: (name) => locate(`mouths/sound-${name}.webp`),
});
