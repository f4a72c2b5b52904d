/*
 * Draws the bar above a chat. For a member, the result of usePresence gives both the status text
 * and the online mark; for the club's team, the picture, the mark and the status are fixed.
 */
import { ChatHeader } from '#/components/chat/ChatHeader';
import { ClubAvatar } from '#/features/club/club-base/ClubAvatar';
import { goBack } from '#/services/navigation';

import { Pictures } from '../pictures';
import type { Presence } from '../presence';
import type { ClubConversation } from '../records';
import { usePresence } from '../use-presence';

const IN_CHAT = { period: 60_000, grace: 0 };

/**
 * Gives no status while the presence is unknown. An amount of 5 with the unit "phút" becomes "Hoạt
 * động 5 phút trước".
 */
function inWords(presence?: Presence) {
  if (!presence) return undefined;
  if (presence === 'online') return 'Đang hoạt động';
  return `Hoạt động ${presence.amount} ${presence.unit} trước`;
}

/** The name of the chat partner, and when they were last online. */
export function HeaderChat({ userInfo, name }: { userInfo: ClubConversation; name: string }) {
  const { club_user_id, type, avatar } = userInfo;
  const isTeam = type === 'ADMIN';
  // Without an id the list is empty, but the hook below still runs, as hooks must on every render.
  const people = club_user_id === undefined ? [] : [club_user_id];
  const presence = usePresence(people, !isTeam, IN_CHAT)[String(club_user_id)];

  return (
    <ChatHeader
      picture={<ClubAvatar uri={isTeam ? Pictures.img_ruvi : avatar} size={40} />}
      name={name}
      mark={isTeam ? 'check-circle' : undefined}
      status={isTeam ? 'Quản trị viên' : inWords(presence)}
      isOnline={presence === 'online'}
      onBack={goBack}
    />
  );
}
