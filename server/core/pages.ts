import type { Call } from './call';

/**
 * The page of a list that the request asks for. Pages are counted from 1, and even an empty list has one.
 */
export function pageOf<Item>({ query }: Call, items: Item[], size: number) {
  const current_page = Math.max(1, Number(query.page) || 1);
  return {
    shown: items.slice((current_page - 1) * size, current_page * size),
    total_page: Math.max(1, Math.ceil(items.length / size)),
    current_page,
  };
}
