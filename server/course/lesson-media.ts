import { plainText } from '../../src/utils/texts';

export interface Line {
  who: 'woman' | 'man';
  en: string;
  vi: string;
}

export interface Moment {
  start: number;
  end: number;
}

/** A line of a film. It can begin a new shot. */
export interface FilmedLine extends Line {
  /** The scene that is shown from this line on. */
  scene?: string;
}

export interface FilmLine extends FilmedLine {
  /** How the line sounds, and which of its words are stressed. Only films to dub need these. */
  ipa?: string;
  stress?: string[];
}

/** A scene of a film that shows a mouth from the side and from the front. */
export interface SoundScene {
  /** The phonetic sign that is shown in the scene. */
  sign: string;
  /** What the learner should watch for, in Vietnamese. */
  text: string;
  /** The word, which is said twice. Without one, only the sound is said. */
  word?: string;
  /** Set if the word isn't shown, because the learner has to find out which one it is. */
  isSecret?: true;
}

/** The places in which small talk is filmed, drawn by `art/lessons/small-talk.mjs`. */
export type TalkPlace =
  'morning' | 'noon' | 'showers' | 'rain' | 'night' | 'kitchen' | 'cinema' | 'reception' | 'office';

/** A shot of somebody at a table who says the sentence. */
interface TableShot {
  place: TalkPlace;
  /** The name of a ready-made drawing, which is shown on the table. */
  thing: string;
  sentence: string;
}

export type WorldPlace = 'town' | 'island';

/**
 * Names the pictures, sounds and clips of exercises. The server's version returns their addresses, and the
 * version in `art/lessons.mjs` makes the files, so every file that an exercise names gets made.
 */
export interface LessonMedia {
  /** A picture, such as that of a word or phrase. */
  scene(name: string): string;
  voice(text: string): string;
  /** A clip of Quibo saying the sentence in front of a scene. */
  clip(scene: string, sentence: string): string;
  /** A close-up of Quibo saying the word slowly. */
  closeUp(text: string): string;
  face(mood: 'thinking' | 'cheering'): string;
  /** A film as tall as a phone, in which a character of the course chats with the learner. */
  smallTalk(name: string, who: string, shots: TableShot[], secondsEach: number): string;
  /** A film as tall as a phone that shows newcomers what awaits them. */
  welcome(): string;
  /** A film as tall as a phone that congratulates the learner on the end of a stage. */
  stageEnd(): string;
  /** A film as tall as a phone, in which somebody orders a coffee. */
  coffeeOrder(): string;
  /** A film as tall as a phone that explains the speaking club. */
  clubGuide(): string;
  /**
   * The picture behind a talk: a place, and the person who talks with the learner there. Without `who` that
   * is Quibo.
   */
  backdrop(scene: string, who?: string): string;
  /** A woman's or a man's voice that says the line. */
  line(text: string, voice: 'woman' | 'man'): string;
  /** How a figure's mouth moves while it says the line. */
  lips(text: string, voice: 'woman' | 'man'): string;
  /** A person or thing in a world to walk through, or the map of that world. */
  figure(name: string): string;
  /** The sounds of a place: one that is heard on arrival, and one that plays in a loop. */
  greeting(place: string): string;
  ambience(place: string): string;
  /** Silence, played for lines in Vietnamese because the course has no voice for them. */
  pause(): string;
  /** A recording of several lines, one after the other. */
  passage(name: string, lines: Line[]): string;
  /** A film in which people talk. `excerpt` is the part of it with one of its lines. */
  talkFilm(name: string, lines: FilmedLine[]): string;
  excerpt(film: string, line: number, moment: Moment): string;
  /**
   * A short film with music. `filmToDub` is the same without the voices, and `filmPicture` is a picture of
   * it.
   */
  shortFilm(name: string, lines: FilmLine[]): string;
  filmToDub(name: string, lines: FilmLine[]): string;
  filmPicture(name: string, lines: FilmLine[]): string;
  /** The music of the short films, which plays in a loop. */
  dubMusic(): string;
  /**
   * The music of a world to walk through, which plays in a loop. `worldClick` is the click of its buttons.
   */
  worldMusic(place: WorldPlace): string;
  worldClick(): string;
  /** A clip of a mouth that says the word slowly. */
  mouth(word: string): string;
  /** A film of a mouth that shows how sounds are made, either wide or as tall as a phone. */
  soundFilm(name: string, scenes: SoundScene[], shape: 'wide' | 'tall'): string;
  soundPicture(name: string, sign: string): string;
}

const slug = (text: string) =>
  plainText(text)
    .toLowerCase()
    .replaceAll("'", '')
    .match(/[a-z0-9]+/g)
    ?.join('-');

/**
 * Gives each file a path below the course's media folder. `locate` turns the path into what the caller
 * needs, such as an address.
 */
export const lessonMedia = (locate: (path: string) => string): LessonMedia => ({
  scene: (name) => locate(`scenes/${slug(name)}.webp`),
  voice: (text) => locate(`voices/${slug(text)}.mp3`),
  clip: (_scene, sentence) => locate(`clips/${slug(sentence)}.mp4`),
  closeUp: (text) => locate(`close-ups/${slug(text)}.mp4`),
  face: (mood) => locate(`faces/${mood}.webp`),
  smallTalk: (name) => locate(`films/small-talk-${slug(name)}.mp4`),
  welcome: () => locate('films/welcome.mp4'),
  stageEnd: () => locate('films/stage-end.mp4'),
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
