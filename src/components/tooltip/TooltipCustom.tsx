import { NavigationContext } from '@react-navigation/native';
import {
  use,
  useEffect,
  useEffectEvent,
  useId,
  useImperativeHandle,
  useRef,
  useState,
  type ReactNode,
  type Ref,
} from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { MODAL_NAME } from '#/constants/route-names';
import { measureOnScreen } from '#/platform/drawing/place-on-screen';
import { goBack, navigate, navigationRef } from '#/services/navigation';

import { POSITION_MESSAGE, type PositionMessage, type TooltipParams } from './params';

export interface TooltipCustomHandle {
  /** Waits until the control has come to rest, and opens nothing when its screen has been left. */
  handleShowTooltip: (title: string) => void;
  handleHide: () => void;
}

interface Props {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  positionMessage?: PositionMessage;
  ref?: Ref<TooltipCustomHandle>;
}

/** An entrance moves a control for about this long after it was laid out. */
const REST_MS = 1000;

/** Around a control that the learner is pointed at: dims the screen but for the control. */
export function TooltipCustom({
  children,
  style,
  positionMessage = POSITION_MESSAGE.TOP,
  ref,
}: Props) {
  const owner = useId();
  const navigation = use(NavigationContext);
  const control = useRef<View>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isAtRest, setAtRest] = useState(false);
  const [asked, setAsked] = useState<{ title: string }>();

  useEffect(() => () => clearTimeout(timer.current), []);

  /** Read from the navigation: the Back button closes the tooltip as well. */
  function isOpen() {
    const params = navigationRef.isReady() && navigationRef.getCurrentRoute()?.params;
    return params && (params as TooltipParams).owner === owner;
  }

  function handleHide() {
    setAsked(undefined);
    if (isOpen()) goBack();
  }

  const show = useEffectEvent((title: string) => {
    if (navigation && !navigation.isFocused()) return;
    measureOnScreen(control.current, (data) =>
      navigate(MODAL_NAME.MODAL_TOOLTIP, {
        owner,
        data,
        child: children,
        title,
        positionMessage,
        handleHide,
      }),
    );
  });

  // Once drawn: an answer may ask for the hint and change the look of its control in one go.
  useEffect(() => {
    if (isAtRest && asked) show(asked.title);
  }, [isAtRest, asked]);

  function onLayout() {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setAtRest(true), REST_MS);
  }

  useImperativeHandle(ref, () => ({
    handleShowTooltip: (title) => setAsked({ title }),
    handleHide,
  }));

  return (
    <View ref={control} style={style} collapsable={false} onLayout={onLayout}>
      {children}
    </View>
  );
}
