import { ScrollView, StyleSheet, View } from 'react-native';

import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { Text } from '#/components/Text';
import { Confetti, FeastPicture } from '#/features/lessons/lesson-results/components/FeastPicture';
import { PopIn } from '#/features/lessons/lesson-results/components/PopIn';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import type { LearnResult } from '../records';
import { ItemPoint } from './ItemPoint';

interface Props {
  /** Absent until the server has answered. */
  result?: LearnResult;
  isPractice?: boolean;
  /** Whether to put a plus before the points. */
  isGain?: boolean;
}

/** The points that an activity has earned, and the server's praise for them. */
export function PointsPage({ result, isPractice, isGain }: Props) {
  const bonus = result?.bonus_score ?? 0;
  const motivation = result?.motivation;

  return (
    <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
      {isPractice ? (
        <>
          <Confetti />
          <Image source={Pictures.img_points_practice} style={styles.practice} aria-hidden />
        </>
      ) : (
        <FeastPicture style={styles.feast}>
          <Confetti />
          <PopIn>
            <Image source={Pictures.img_points_won} style={styles.quibo} aria-hidden />
          </PopIn>
        </FeastPicture>
      )}
      <View style={[styles.cards, { marginTop: isPractice ? ratioH(40) : -OVERLAP }]}>
        <ItemPoint
          title="Điểm nhận được"
          value={result?.activity_score ?? 0}
          color={CommonColors.jade_green}
          isGain={isGain}
        />
        {bonus > 0 && (
          <ItemPoint title="Điểm cộng thêm" value={bonus} color={CommonColors.orange} />
        )}
      </View>
      {motivation && (
        <ElementAnimation isShow containerStyle={styles.motivation}>
          <Text accessibilityRole="header" size={24} weight="bold" style={styles.header}>
            {motivation.header}
          </Text>
          <Text size={16} style={styles.description}>
            {motivation.description}
          </Text>
        </ElementAnimation>
      )}
    </ScrollView>
  );
}

/** The height by which the cards overlap the picture. */
const OVERLAP = ratioH(110);

const styles = StyleSheet.create({
  feast: { height: ratioH(450), paddingBottom: OVERLAP + ratioH(20) },
  quibo: { width: ratioH(300), height: ratioH(240) },
  practice: { width: '100%', height: ratioW(229) },
  cards: { flexDirection: 'row', justifyContent: 'center', gap: ratioW(15) },
  motivation: { gap: ratioW(8), padding: ratioW(24), paddingTop: ratioH(44) },
  header: { lineHeight: ratioW(34), textAlign: 'center' },
  description: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.text11 },
});
