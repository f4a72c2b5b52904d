/*
 * Checks which form fields each kind of issue report turns into, in which order and with which
 * JSON text. The device, the file helper and the problem reporter are mocked, so a built form
 * comes down to pairs of name and text that can be compared exactly. One table covers the kinds of
 * report, and two more tests cover the name of a picture file and a screenshot that can't be read.
 */
import { addFile } from '#/platform/files/form-file';
import { GlobalVariable } from '#/services/global-variable';

import { buildIssueReportForm, type IssueReport } from './issue-report-form';

jest.mock('#/platform/device', () => ({
  osName: 'android',
  osVersion: '14',
  deviceModel: 'P8',
  appVersion: '1.2.3',
}));
// Writes a file as text, such as `a.jpg as image/jpeg`, so that its name and type can be compared
// like the other fields.
jest.mock('#/platform/files/form-file', () => ({
  addFile: jest.fn(async (form: FormData, part: string, file: { name: string; type: string }) =>
    form.append(part, `${file.name} as ${file.type}`),
  ),
}));
jest.mock('#/services/problems');

// Numbers reach the form as text, so 40 is expected as `'40'`. `maxPingSocket` isn't set here, and
// its initial value is expected as the text `'null'`.
Object.assign(GlobalVariable, { deviceId: 'd1', maxPingUrl: 40 });

/**
 * Spreading a form lists its pairs in the order in which they were appended, so the comparison
 * covers the order too.
 */
const partsOf = async (report: IssueReport) => [
  ...((await buildIssueReportForm(report)) as unknown as Iterable<[string, string]>),
];
const PINGS = [
  ['ping_url', '40'],
  ['ping_socket', 'null'],
];
/**
 * `rest` has to list its keys in the order in which the code sets them, because the JSON is
 * compared as a string.
 */
const issueUser = (rest: string) => [
  'issue_user',
  `{"description":"Ôi","os":"android 14","device":"P8","version":"1.2.3",${rest}}`,
];
const problem = { kind: 'problem', description: 'Ôi', feature: 'f', issue: 'Đơ' } as const;

it.each<[string, IssueReport, string[][]]>([
  [
    'a problem',
    { ...problem, screen: 'S', screenShot: 'file:///tmp/a.jpg', audio: 'a.wav', addon: { id: 1 } },
    [
      ['file_evidence', 'a.jpg as image/jpeg'],
      ...PINGS,
      ['product', 'KV'],
      ['device_id', 'd1'],
      issueUser(
        '"screen":"S","feature":"f","issue":"Đơ","addon_audio":"a.wav","addon_text":"{\\"id\\":1}"',
      ),
    ],
  ],
  [
    'a problem without a screenshot or a take',
    problem,
    [
      ...PINGS,
      ['product', 'KV'],
      ['device_id', 'd1'],
      issueUser('"feature":"f","issue":"Đơ","addon_audio":null'),
    ],
  ],
  [
    'a survey',
    { kind: 'survey', description: 'Ôi', screen: 'DROP', feature: 'f', issues: ['B', 'A'] },
    [
      ['product', 'KV'],
      issueUser('"screen":"DROP","feature":"f","issue":null,"issues":["B","A"],"device_id":"d1"'),
      ...PINGS,
    ],
  ],
  [
    'a comment',
    { kind: 'comment', description: 'Ôi' },
    [
      ['file_evidence', 'null'],
      ...PINGS,
      issueUser('"screen":"CA_NHAN","feature":"gop_y","issue":null'),
    ],
  ],
])('sends %s with exactly the form fields that the server expects', async (_, report, parts) =>
  expect(await partsOf(report)).toEqual(parts),
);

it('names a picture after its type if its address contains no name', async () => {
  // The data itself contains a slash. Cutting this address after its last slash would name the
  // file `ORw0`.
  const picture = { uri: 'data:image/png;base64,iVB/ORw0', type: 'image/png' };
  const [file] = await partsOf({ kind: 'comment', description: '', picture });
  expect(file).toEqual(['file_evidence', 'image.png as image/png']);
});

it("sends a report without its screenshot if that can't be read", async () => {
  // One call fails, and the form must then equal that of the same report without a screenshot,
  // with no empty field left behind.
  jest.mocked(addFile).mockRejectedValueOnce(new Error('gone'));
  expect(await partsOf({ ...problem, screenShot: 'a.jpg' })).toEqual(await partsOf(problem));
});
