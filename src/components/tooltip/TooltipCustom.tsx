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
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { MODAL_NAME } from '#/constants/route-names';
import { measureOnScreen } from '#/platform/drawing/place-on-screen';
import { goBack, navigate, navigationRef } from '#/services/navigation';

import { takeTurn } from '../windows/turns';
import { POSITION_MESSAGE, type PositionMessage, type TooltipParams } from './params';

export interface TooltipCustomHandle {
  /** Waits until the control has come to rest, its screen is in front and nothing else is open. */
  handleShowTooltip: (title: string) => void;
  handleHide: () => void;
}

interface Props {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  positionMessage?: PositionMessage;
  titleStyle?: TextStyle;
  /** The tooltip has been seen and has closed, in whatever way. */
  onClosed?: () => void;
  ref?: Ref<TooltipCustomHandle>;
}

/** An entrance moves a control for about this long after it was laid out. */
const REST_MS = 1000;

/** Tooltips are routes of the root navigator. */
const routes = () => (navigationRef.isReady() ? (navigationRef.getRootState()?.routes ?? []) : []);

/** Around a control that the learner is pointed at: dims the screen but for the control. */
export function TooltipCustom({
  children,
  style,
  positionMessage = POSITION_MESSAGE.TOP,
  titleStyle,
  onClosed,
  ref,
}: Props) {
  const owner = useId();
  const navigation = use(NavigationContext);
  const control = useRef<View>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isAtRest, setAtRest] = useState(false);
  const [asked, setAsked] = useState<{ title: string }>();
  /** What was asked for last among all that has been opened. */
  const opened = useRef<{ title: string }>(undefined);
  const isUp = useRef(false);
  const callOff = useRef(() => {});

  useEffect(
    () => () => {
      clearTimeout(timer.current);
      callOff.current();
    },
    [],
  );

  const isOwn = (route?: { params?: object }) => (route?.params as TooltipParams)?.owner === owner;

  function handleHide() {
    setAsked(undefined);
    // Read from the navigation: the Back button closes the tooltip as well.
    if (isOwn(routes().at(-1))) goBack();
  }

  /** Beneath another tooltip, or a screen that was opened since, it waits for its turn. */
  const isFree = () => !navigation || navigation.isFocused() || isOwn(routes().at(-1));

  const show = useEffectEvent(() =>
    measureOnScreen(control.current, (data) => {
      if (!asked || asked === opened.current || !isFree()) return;
      opened.current = asked;
      isUp.current = true;
      navigate(MODAL_NAME.MODAL_TOOLTIP, {
        owner,
        data,
        child: children,
        title: asked.title,
        titleStyle,
        positionMessage,
        handleHide,
      });
    }),
  );

  const follow = useEffectEvent(() => {
    if (isUp.current && !routes().some(isOwn)) {
      isUp.current = false;
      onClosed?.();
    }
    callOff.current();
    if (!isAtRest || !asked || asked === opened.current || !isFree()) return;
    if (isOwn(routes().at(-1))) show();
    else callOff.current = takeTurn(() => show());
  });

  // Once drawn: an answer may ask for the hint and change the look of its control in one go.
  useEffect(() => follow(), [isAtRest, asked]);
  useEffect(() => navigationRef.addListener('state', () => follow()), []);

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
