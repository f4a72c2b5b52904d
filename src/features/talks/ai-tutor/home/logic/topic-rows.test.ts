import { topicRows, topicsOfPage } from './topic-rows';

const groups = [...'ABC'].map((id) => ({ id, name: `Nhóm ${id}` }));

/** Each word is a page, each topic named for its group: "A1A2 B1". */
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
  ['brings the groups into their order', 'C1A1C2A2', 'Nhóm A, A1+A2, Nhóm C, C1+C2'],
  [
    'fills the half row of a group that runs on',
    'A1A2A3B1 B2B3B4C1',
    'Nhóm A, A1+A2, A3, Nhóm B, B1+B2, B3+B4, Nhóm C, C1',
  ],
  ['goes on below a full row', 'A1A2 A3B1', 'Nhóm A, A1+A2, A3, Nhóm B, B1'],
  ['lets no other group into a half row', 'A1 B1', 'Nhóm A, A1, Nhóm B, B1'],
  ['puts an unknown group last', 'X1A1', 'Nhóm A, A1, ?, X1'],
  ['is empty', '', ''],
])('%s', (_, pages, rows) => expect(rowsOf(pages)).toBe(rows));

it('remembers from which page a topic came, also in a row of another page', () => {
  const topics = ['B1', 'B2'].flatMap((id, index) =>
    topicsOfPage([{ id, group_id: 'B' }], index + 1, groups),
  );
  expect(topicRows(topics)[1]).toMatchObject({ elementRowData: [{ page: 1 }, { page: 2 }] });
});
