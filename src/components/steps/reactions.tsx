import type { ReactElement } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { ratioW } from '#/theme/scale';
import { shuffle } from '#/utils/lists';

const PRAISE_FACES = ['praise_1', 'praise_2', 'praise_3', 'praise_4'] as const;

const FACES = [...PRAISE_FACES, 'try_again', 'give_up', 'failure', 'reminder'] as const;

export type FaceName = (typeof FACES)[number];

const Face = ({ name }: { name: FaceName }) => (
  <Image source={Images[name]} fadeDuration={0} style={styles.face} aria-hidden />
);

/** Keeps all faces loaded but invisible, because a toast is too short to wait for its picture. */
export const ReadyFaces = () => (
  <View style={styles.unseen}>
    {FACES.map((name) => (
      <Face key={name} name={name} />
    ))}
  </View>
);

/** What a step's toast says about an answer, with the face that says it. */
export interface Reaction {
  text: string;
  icon: ReactElement;
}

export const reaction = (text: string, face: FaceName): Reaction => ({
  text,
  icon: <Face name={face} />,
});

export const PRAISE_TEXTS = [
  'Chuẩn rồi',
  'Chính xác',
  'Chuẩn rồi, ghê chưa',
  'Chuẩn con nhà người ta',
] as const;

const anyOf = <Item,>(items: readonly Item[]) => shuffle([...items])[0] as Item;

/** The reaction to a right answer, with a random text and a random face. */
export const praise = (texts: readonly string[] = PRAISE_TEXTS) =>
  reaction(anyOf(texts), anyOf(PRAISE_FACES));

/** The reaction to a wrong answer while there are tries left. */
export const tryAgain = (text = 'Chưa đúng rồi, thử lại nha') => reaction(text, 'try_again');

/** The reaction to a wrong answer on the last try, or to one that is far off. */
export const giveUp = (text = 'Sai quá rồi bạn ơi') => reaction(text, 'give_up');

/** The usual reaction to an answer. */
export function reactionTo(isRight: boolean, isLastTry: boolean) {
  if (isRight) return praise();
  return isLastTry ? giveUp() : tryAgain();
}

const styles = StyleSheet.create({
  face: { width: ratioW(56), height: ratioW(56) },
  unseen: { position: 'absolute', opacity: 0, pointerEvents: 'none' },
});
