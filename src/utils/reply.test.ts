import { settings } from '#/constants/settings';

import { scramble } from '../../server/core/scramble';
import { checkErrorCode, getErrorMessage, MESSAGE_CODES } from './reply';

it.each([
  [{ status: 500 }, MESSAGE_CODES.CODE_500],
  [{ status: '404', success: false }, MESSAGE_CODES.CODE_404],
  [{ status: 418 }, 418],
  [{ status: 400, data: { status: 447 } }, MESSAGE_CODES.CODE_447],
  [{ status: 400, data: { status: 0 } }, 400],
  [{}, undefined],
  [{ status: 200 }, 'SUCCESS'],
  [{ status: '200', success: false }, 'SUCCESS'],
  [{ status: 200, success: true, data: { status: 404 } }, 'SUCCESS'],
  [{ status: 201, success: true, data: {} }, 'SUCCESS'],
  [{ status: 201, success: true, data: null }, 'SUCCESS'],
  [{ status: 201, success: true, data: { status: 404 } }, MESSAGE_CODES.CODE_404],
])('gives the reply %j the message %p', (reply, message) => {
  expect(checkErrorCode(reply)).toEqual({ message, response: reply });
});

describe('a scrambled reply', () => {
  const judge = (record: unknown) =>
    checkErrorCode({ status: 500, data: scramble(settings.KEY_XOR_ENCODE, record) }, true);

  it('is judged by the record inside', () => {
    const record = { success: true, text: 'Xin chào các bạn' };
    expect(judge(record)).toEqual({ message: 'SUCCESS', response: record, audio: record });
  });

  it.each([
    [{ success: false, status: 447 }, MESSAGE_CODES.CODE_447],
    [{ status: 500, data: { status: 404 } }, MESSAGE_CODES.CODE_404],
  ])('fails if its record is %j', (record, message) => {
    expect(judge(record)).toEqual({ message, response: record, audio: null });
  });

  it.each([{}, { data: '' }, { data: scramble(settings.KEY_XOR_ENCODE, null) }])(
    'is thrown if it has no record: %j',
    async (reply) => {
      await expect(async () => checkErrorCode(reply, true)).rejects.toBe(reply);
    },
  );

  it("throws if it isn't a text", () => {
    expect(() => checkErrorCode({ data: { success: true } }, true)).toThrow();
  });
});

it('keeps "\\n" as two characters in the message about an unknown device', () => {
  expect(getErrorMessage(448)).toMatch(/nhé\.\\n- From/);
});
