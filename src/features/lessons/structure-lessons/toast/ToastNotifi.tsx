import { useImperativeHandle, useReducer, useState, type ReactNode, type Ref } from 'react';

import { reaction } from '#/components/steps/reactions';
import { useDueEvent } from '#/hooks/due-event';

import { HIDDEN, notice, Type, type Notice, type NoticeEvent, type NoticeType } from './notice';
import { NoticeBubble } from './NoticeBubble';

export interface ToastNotifiHandle {
  /**
   * Shows a notice, and replaces the current one. A part of the structure that is omitted stays as it was.
   * An empty text clears it.
   */
  handlerOnShow: (
    icon?: ReactNode,
    message?: string,
    type?: NoticeType,
    structure1?: string,
    structure2?: string,
    structure3?: string,
  ) => void;
  /** Hides the toast after `delay` milliseconds, unless a new notice or the last phase begins first. */
  handlerOnHide: (delay?: number) => void;
}

/** The toast reads these props only when it mounts, and ignores later changes. */
export interface ToastNotifiProps {
  ref?: Ref<ToastNotifiHandle>;
  /** Replaces the message during an `INCORRECT` notice. */
  messageToast2?: string;
  structure1?: string;
  /** The sign that joins the other two parts. */
  structure2?: string;
  structure3?: string;
  /**
   * How long each phase of a notice lasts, in milliseconds. A `CORRECT` notice has three phases, an
   * `INCORRECT` one five.
   */
  duration?: number;
}

const DEFAULT_ICON = reaction('', 'praise_1').icon;

/** A face with a speech bubble, which can also show a structure. Takes no space while it is hidden. @public */
export function ToastNotifi({ ref, ...props }: ToastNotifiProps) {
  const [{ messageToast2 = '', duration = 500, ...first }] = useState(props);
  const [content, setContent] = useState({
    count: 0,
    icon: null as ReactNode,
    message: '',
    parts: [first.structure1, first.structure2, first.structure3],
  });
  const [{ phase, isSwapped, next, hide }, send] = useReducer(
    (now: Notice, event: NoticeEvent) => notice(now, event, duration),
    HIDDEN,
  );
  useDueEvent(next, send);
  useDueEvent(hide, send);

  useImperativeHandle(
    ref,
    () => ({
      handlerOnShow(icon, message, type, ...parts) {
        setContent((before) => ({
          count: before.count + 1,
          icon: icon ?? DEFAULT_ICON,
          message: message ?? '',
          parts: before.parts.map((kept, index) => parts[index] ?? kept),
        }));
        send({ show: type ?? Type.CORRECT });
      },
      handlerOnHide: (delay) => send({ hideAfter: delay ?? 0 }),
    }),
    [],
  );

  if (!phase) return null;
  return (
    <NoticeBubble
      key={content.count}
      icon={content.icon}
      message={isSwapped ? messageToast2 : content.message}
      parts={content.parts}
      phase={phase}
      duration={duration}
    />
  );
}
