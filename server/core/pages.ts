import type { Call } from './call';

/**
 * The part of a list that the request's `page` asks for, counted from 1. Even an empty list has one page.
 */
export function pageOf<Item>({ query }: Call, items: Item[], size: number) {
  const current_page = Math.max(1, Number(query.page) || 1);
  return {
    shown: items.slice((current_page - 1) * size, current_page * size),
    total_page: Math.max(1, Math.ceil(items.length / size)),
    current_page,
  };
}
