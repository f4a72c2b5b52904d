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
  /**
   * Shows the tooltip as soon as the control has stopped moving, its screen is in front and nothing else is
   * open.
   */
  handleShowTooltip: (title: string) => void;
  handleHide: () => void;
}

interface Props {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  positionMessage?: PositionMessage;
  titleStyle?: TextStyle;
  /** Called when the tooltip has closed, for whatever reason. */
  onClosed?: () => void;
  ref?: Ref<TooltipCustomHandle>;
}

/** Milliseconds to wait after a control's layout, because an entrance animation may still move it. */
const REST_MS = 1000;

/** The open routes of the root navigator. Tooltips are among them. */
const routes = () => (navigationRef.isReady() ? (navigationRef.getRootState()?.routes ?? []) : []);

/**
 * Wraps a control that a tooltip can point at. While the tooltip is open, the rest of the screen is dimmed.
 */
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
  /**
   * The value of `asked` for which the tooltip was last opened. Each call of `handleShowTooltip` opens it
   * only once.
   */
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
    // We check the navigation, because the Back button may have closed the tooltip already.
    if (isOwn(routes().at(-1))) goBack();
  }

  /**
   * Whether the control's screen is in front, or covered only by this tooltip. Otherwise the tooltip has to
   * wait.
   */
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

  // Runs after the render, because the control may change together with the call of `handleShowTooltip`, and
  // the tooltip shows a copy of the control.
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
