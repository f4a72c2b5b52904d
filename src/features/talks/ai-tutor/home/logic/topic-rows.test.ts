import { topicRows, topicsOfPage } from './topic-rows';

const groups = [...'ABC'].map((id) => ({ id, name: `Nhóm ${id}` }));

/**
 * Arranges pages of topics in rows, and returns the rows as text. In "A1A2 B1", each word is a page, and
 * each topic begins with its group's letter.
 */
function rowsOf(pages: string, known = groups) {
  const topics = pages.split(' ').flatMap((page, index) => {
    const ids = page.match(/../g) ?? [];
    return topicsOfPage(
      ids.map((id) => ({ id, group_id: id[0] })),
      index + 1,
      known,
    );
  });
  return topicRows(topics)
    .map((row) =>
      row.type === 'HEADER' ? (row.title ?? '?') : row.elementRowData.map(({ id }) => id).join('+'),
    )
    .join(', ');
}

it.each([
  ['pairs the topics of each group', 'A1A2A3B1', 'Nhóm A, A1+A2, A3, Nhóm B, B1'],
  ["sorts the topics by the groups' order", 'C1A1C2A2', 'Nhóm A, A1+A2, Nhóm C, C1+C2'],
  [
    'fills a half-empty row if its group continues on the next page',
    'A1A2A3B1 B2B3B4C1',
    'Nhóm A, A1+A2, A3, Nhóm B, B1+B2, B3+B4, Nhóm C, C1',
  ],
  ['continues a group below a full row', 'A1A2 A3B1', 'Nhóm A, A1+A2, A3, Nhóm B, B1'],
  ['never puts two groups in one row', 'A1 B1', 'Nhóm A, A1, Nhóm B, B1'],
  ['puts an unknown group last', 'X1A1', 'Nhóm A, A1, ?, X1'],
  ['returns no rows without topics', '', ''],
])('%s', (_, pages, rows) => expect(rowsOf(pages)).toBe(rows));

it('remembers which page each topic came from, even if a row mixes two pages', () => {
  const topics = ['B1', 'B2'].flatMap((id, index) =>
    topicsOfPage([{ id, group_id: 'B' }], index + 1, groups),
  );
  expect(topicRows(topics)[1]).toMatchObject({ elementRowData: [{ page: 1 }, { page: 2 }] });
});
