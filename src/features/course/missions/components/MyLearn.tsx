import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { showSuccess } from '#/components/toasts/toast-facade';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { takeTurn } from '#/components/windows/turns';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import type { HomePopup } from '#/features/course/learn-feed/topics';
import { Image } from '#/platform/drawing/image';
import { measureOnScreen, type ScreenPlace } from '#/platform/drawing/place-on-screen';
import { markLearner } from '#/services/in-front';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';

interface Props {
  /**
   * The popup that greets the learner on the road. If it is about the missions for newcomers, its title is
   * shown as a hint beside the button.
   */
  data: HomePopup | null;
  isShowDiscoveryMissionButton: string;
}

/**
 * How long the hint waits before it opens, in milliseconds. Until then, the road may still be moving, and
 * the button with it.
 */
const REST = 1000;

/**
 * The button that leads to the missions for newcomers. When the server suggests the missions, a hint appears
 * beside the button.
 */
export function MyLearn({ data, isShowDiscoveryMissionButton }: Props) {
  const navigation = use(NavigationContext);
  /**
   * The last greeting. The server sends each greeting only once, so it is kept here until the learner is on
   * the road, even if the road reloads before that.
   */
  const [greeting, setGreeting] = useState(data);
  if (data && data !== greeting) setGreeting(data);
  const card = useRef<View>(null);
  const [place, setPlace] = useState<ScreenPlace>();
  const [isHintOpen, setHintOpen] = useState(false);
  const isPressedInHint = useRef(false);

  const showHint = useEffectEvent(() =>
    measureOnScreen(card.current, (measured) => {
      isPressedInHint.current = false;
      setPlace(measured);
      setHintOpen(true);
    }),
  );

  useEffect(() => {
    if (greeting?.type !== 'SUGGEST_DISCOVERY_MISSION') return undefined;
    const isHere = () => navigation?.isFocused() ?? true;
    let callOff = () => {};
    const timer = setTimeout(() => {
      callOff = takeTurn(() => showHint(), markLearner(), isHere);
    }, REST);
    return () => {
      clearTimeout(timer);
      callOff();
      setHintOpen(false);
    };
  }, [greeting, navigation]);

  function open() {
    trackPress(SCREEN_TRACKING.LEARN_FEED, 'newbie_mission');
    if (isShowDiscoveryMissionButton === 'COMPLETED') {
      showSuccess({ title: 'Bạn đã hoàn thành mọi nhiệm vụ khám phá!' });
    } else {
      navigate(SCREEN_NAME.MY_LEARN_SCREEN);
    }
  }

  return (
    <View ref={card} collapsable={false} style={styles.slot}>
      <Card onPress={open} />
      <ModalWindow
        isVisible={isHintOpen}
        place="fill"
        animation="fade"
        backdropOpacity={0.75}
        onPressOutside={() => setHintOpen(false)}
        onHidden={() => {
          if (isPressedInHint.current) open();
        }}
      >
        {place && (
          <View style={[styles.lifted, { left: place.px, top: place.py }]}>
            <Card
              onPress={() => {
                isPressedInHint.current = true;
                setHintOpen(false);
              }}
            />
            <View style={styles.hint}>
              <Text size={12} style={styles.title}>
                {greeting?.title}
              </Text>
              <View style={styles.arrow} />
            </View>
          </View>
        )}
      </ModalWindow>
    </View>
  );
}

const Card = ({ onPress }: { onPress: () => void }) => (
  <Pressable label="Nhiệm vụ khám phá" onPress={onPress}>
    <Image source={Pictures.img_my_learn} style={styles.picture} />
  </Pressable>
);

const SIZE = 48;
const ARROW = ratioW(7);

const styles = StyleSheet.create({
  slot: { marginTop: 10 },
  lifted: { position: 'absolute', justifyContent: 'center' },
  picture: { width: SIZE, height: SIZE },
  hint: {
    position: 'absolute',
    right: SIZE + ARROW + ratioW(4),
    width: ratioW(130),
    minHeight: ratioW(45),
    justifyContent: 'center',
    padding: ratioW(6),
    borderRadius: ratioW(11),
    backgroundColor: CommonColors.white,
  },
  title: { lineHeight: ratioW(16), textAlign: 'center' },
  arrow: {
    position: 'absolute',
    right: -ARROW,
    borderLeftWidth: ARROW,
    borderTopWidth: ARROW,
    borderBottomWidth: ARROW,
    borderLeftColor: CommonColors.white,
    borderTopColor: CommonColors.transparent,
    borderBottomColor: CommonColors.transparent,
  },
});
