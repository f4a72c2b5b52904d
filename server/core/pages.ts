import type { Call } from './call';

/** What a request sees of a list by its `page`, the first of which is 1. Even an empty list has one. */
export function pageOf<Item>({ query }: Call, items: Item[], size: number) {
  const current_page = Math.max(1, Number(query.page) || 1);
  return {
    shown: items.slice((current_page - 1) * size, current_page * size),
    total_page: Math.max(1, Math.ceil(items.length / size)),
    current_page,
  };
}
