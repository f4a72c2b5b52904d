import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { PopupInfo } from '#/features/talks/voice-chat/criteria/PopupInfo';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { DetailsLink } from './Details';
import { useEntrance } from './entrance';

interface Props {
  /** The background, behind everything else. */
  ground: ReactNode;
  medal: ReactNode;
  praise: ReactNode;
  /** The learner's skills. They are shown on a card, which also has the link to the details. */
  skills?: ReactNode;
  details?: ReactNode;
  /** Whether the details are open from the start. */
  showsDetails?: boolean;
  buttons: ReactNode;
  /** Colour of the icons at the top, which are drawn on `ground`. */
  iconColor: string;
  /** Whether this is the result of a level test. The info popup then explains how tests are scored. */
  isTest?: boolean;
  /** Called when the learner presses the close button. If absent, there is no such button. */
  onClose?: () => void;
}

/** The result of a talk or a test. Its parts appear one after another. */
export function ResultPage(page: Props) {
  const { ground, medal, praise, skills, details, buttons, iconColor, isTest, onClose } = page;
  const top = useNavPadding();
  const entrance = useEntrance();
  // The buttons can't be pressed until they have appeared. Otherwise a late tap on "Quay lại", which the
  // loading screen shows in the same place, would hit them.
  const reach = useOutOfSight(!entrance.hasArrived);
  const [isOpen, setOpen] = useState(!!page.showsDetails);
  const [isInfoShown, setInfoShown] = useState(false);

  return (
    <View style={styles.screen}>
      {ground}
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: top + ratioH(24) }]}>
        <Animated.View style={[styles.header, entrance.header]}>
          {medal}
          <Animated.View style={[styles.praise, entrance.praise]}>{praise}</Animated.View>
          {!!skills && (
            <Animated.View style={[styles.card, entrance.skills]}>
              {skills}
              {!isOpen && !!details && (
                <DetailsLink text="Xem nhận xét" onPress={() => setOpen(true)} />
              )}
            </Animated.View>
          )}
          {isOpen && details}
        </Animated.View>
        {onClose && (
          <View style={[styles.close, { top: top + ratioH(12) }]}>
            <HeaderIcon
              icon={<Icon name="x" color={iconColor} />}
              label="Dừng học"
              onPress={onClose}
            />
          </View>
        )}
        <View style={[styles.info, { top: top + ratioH(12) }]}>
          <HeaderIcon
            icon={<Icon name="info" color={iconColor} />}
            label="Cơ chế chấm điểm"
            onPress={() => setInfoShown(true)}
          />
        </View>
      </ScrollView>
      <Animated.View {...reach} style={entrance.buttons}>
        {buttons}
      </Animated.View>
      <PopupInfo isTest={isTest} isVisible={isInfoShown} onClose={() => setInfoShown(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white, overflow: 'hidden' },
  content: { flexGrow: 1, paddingHorizontal: ratioW(16), paddingBottom: ratioH(24) },
  header: { gap: ratioH(20) },
  praise: { gap: ratioH(6), paddingHorizontal: ratioW(16) },
  card: {
    gap: ratioW(12),
    paddingVertical: ratioW(16),
    paddingHorizontal: ratioW(12),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 4px 16px ${CommonColors.shadow}`,
  },
  close: { position: 'absolute', left: ratioW(16) },
  info: { position: 'absolute', right: ratioW(16) },
});
