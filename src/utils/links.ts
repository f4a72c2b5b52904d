/**
 * Adds the learner's phone number and id to the address of a survey, which reads them from behind the "#".
 */
export function formatLink(link: string, phone?: string | null, userId?: number | string | null) {
  const [address] = link.split('#');
  return `${address}#phone=${phone || null}&user_id=${userId || null}`;
}

const YOUTUBE_LINK =
  /^\s*(?:https?:)?(?:\/\/)?(?:(?:www\.|m\.)?youtube\.com\/(?:watch\?(?:[^\s#]*&)?v=|embed\/)|youtu\.be\/)([^\s&?/#]+)/i;

export const youTubeIdFromLink = (link?: string | null) => link?.match(YOUTUBE_LINK)?.[1];
