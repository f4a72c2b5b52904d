import type { ComponentType, ReactNode } from 'react';

import { ChatAvatar, ChatRow } from '#/components/chat/ChatRow';
import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { useSelector } from '#/store/selectors';

interface Side {
  /**
   * Whether this is the learner's side, on the right. In a written dialogue, the second character speaks
   * there.
   */
  isUser?: boolean;
}

export interface AvatarProps {
  /** The character's picture. On the learner's side, their own picture is shown instead. */
  url?: string;
  /** Replaces both `url` and the learner's own picture. */
  fixUrlAvatar?: string;
}

export function Avatar({ isUser = false, url, fixUrlAvatar }: Side & AvatarProps) {
  const own = useSelector(({ user }) => user.profile?.avatar);
  return (
    <ChatAvatar
      side={isUser ? 'learner' : 'tutor'}
      avatar={fixUrlAvatar || (isUser ? own : url) || undefined}
    />
  );
}

/** One row of a chat, which fades in. On the learner's side, the first child is on the right. */
export const WrapChat = ({ isUser = false, children }: Side & { children: ReactNode }) => (
  <ElementAnimation isShow>
    <ChatRow hasAvatar={false} side={isUser ? 'learner' : 'tutor'}>
      {children}
    </ChatRow>
  </ElementAnimation>
);

/**
 * Puts the speaker's picture next to a bubble. `withAvatar(Body)({ isUser })` is a component to render
 * inside a `WrapChat`.
 */
export const withAvatar =
  <Props extends object>(Body: ComponentType<Props>) =>
  ({ isUser }: Side) =>
    function BodyWithAvatar({ url, fixUrlAvatar, ...props }: Props & AvatarProps) {
      return (
        <>
          <Avatar isUser={isUser} url={url} fixUrlAvatar={fixUrlAvatar} />
          <Body {...(props as unknown as Props)} />
        </>
      );
    };
