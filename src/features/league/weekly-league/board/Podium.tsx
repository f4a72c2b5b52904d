import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { Gradient } from '#/components/graphics/Gradient';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import { Avatar } from '../position/Avatar';
import { labelOf } from '../position/standing';
import type { LeagueRow } from '../records';

/** The podium's steps from left to right, with their pictures. `place` is the index in `learners`. */
const STEPS = [
  { place: 1, picture: Pictures.ranked_second, width: ratioW(92), height: ratioW(96) },
  { place: 0, picture: Pictures.ranked_first, width: ratioW(112), height: ratioW(120) },
  { place: 2, picture: Pictures.ranked_third, width: ratioW(93), height: ratioW(76) },
];

/**
 * The colour of the sky at the top of the podium's picture. The content above the podium has the same
 * background.
 */
export const NIGHT = '#2B2D63';
export const PODIUM_HEIGHT = ratioW(300);

interface Props {
  /** The best learner comes first. */
  learners: LeagueRow[];
  ownId?: number | string;
  onPress: (user_id: number) => void;
}

/** The three best learners, each on a step. Steps without a learner are shown, too. */
export function Podium({ learners, ownId, onPress }: Props) {
  return (
    <View style={styles.stage}>
      <Image source={Pictures.background_header} style={StyleSheet.absoluteFill} aria-hidden />
      <Gradient colors={[NIGHT, `${NIGHT}00`]} angle={180} style={styles.dusk} />
      {STEPS.map(({ place, picture, width, height }) => {
        const learner = learners[place];
        const step = <Image source={picture} style={{ width, height }} aria-hidden />;
        if (!learner) return <View key={place}>{step}</View>;

        const isOwn = learner.user_id === ownId;
        return (
          <Pressable
            key={place}
            label={labelOf(learner, isOwn)}
            activeOpacity={0.8}
            style={{ width }}
            onPress={() => onPress(learner.user_id)}
          >
            <Winner learner={learner} isOwn={isOwn} isFirst={place === 0} />
            {step}
          </Pressable>
        );
      })}
    </View>
  );
}

interface WinnerProps {
  learner: LeagueRow;
  isOwn: boolean;
  isFirst: boolean;
}

function Winner({ learner: { avatar, user_name, user_score }, isOwn, isFirst }: WinnerProps) {
  return (
    <View style={styles.winner}>
      {isFirst && <Image source={Images.img_crown} contentFit="contain" style={styles.crown} />}
      {!!avatar && (
        <View style={[styles.frame, isOwn && styles.ownFrame]}>
          <Avatar uri={avatar} size={ratioW(isFirst ? 64 : 52)} />
        </View>
      )}
      {!!user_name && (
        <Text numberOfLines={2} size={13} weight="semibold" style={styles.name}>
          {user_name}
        </Text>
      )}
      {!!user_score && (
        <Text numberOfLines={1} size={13} weight="bold" style={styles.score}>
          {user_score} KN
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: {
    height: PODIUM_HEIGHT,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  dusk: { position: 'absolute', top: 0, left: 0, right: 0, height: ratioW(60) },
  winner: { alignItems: 'center', paddingHorizontal: ratioW(4), paddingBottom: ratioW(6) },
  crown: { width: ratioW(30), height: ratioW(24), marginBottom: -ratioW(4) },
  frame: {
    padding: ratioW(3),
    borderRadius: ratioW(40),
    backgroundColor: CommonColors.white,
    boxShadow: `0 2px 8px ${CommonColors.BW25}`,
  },
  ownFrame: { backgroundColor: CommonColors.orange },
  name: {
    marginTop: ratioW(4),
    lineHeight: ratioW(18),
    textAlign: 'center',
    color: CommonColors.white,
  },
  score: { lineHeight: ratioW(20), color: CommonColors.yellow },
});
