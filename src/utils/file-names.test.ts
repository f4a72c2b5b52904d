import { isImage, isVideo, safeFileName, soundFileName, videoFileName } from './file-names';

describe('the name of a downloaded file', () => {
  it.each([
    ['https://a.vn/clips/intro.mp4?v=3', 'v=3_intro.mp4'],
    ['https://a.vn/clips/intro.mp4', 'video_intro.mp4'],
    ['https://a.vn/clips/intro.mp4#t=5', 'video_intro.mp4'],
    ['https://a.vn/intro.mp4?a=1?b=2', 'a=1_intro.mp4'],
  ])('for the video %s is %s', (address, name) => {
    expect(videoFileName(address)).toBe(name);
  });

  it.each(['intro.mp4', 'https://a.vn/', 'https://a.vn/?v=3'])(
    "can't be made from the video address %s",
    (address) => {
      expect(() => videoFileName(address)).toThrow();
    },
  );

  it.each([
    ['https://a.vn/s/yes.mp3?v=2', 'v=2_yes.mp3'],
    ['https://a.vn/s/yes.mp3', 'yes.mp3'],
    ['https://a.vn/say?word=yes.mp3', 'say_word=yes.mp3'],
  ])('for the sound %s is %s', (address, name) => {
    expect(soundFileName(address)).toBe(name);
  });

  it('is one that file systems accept, and ends with the file type', () => {
    const name = safeFileName(`..%2Fsigned=${'ab/'.repeat(200)}clip.mp4`);
    expect(name).toMatch(/^[\w=&-][\w.=&-]{1,199}$/);
    expect(name).toMatch(/clip\.mp4$/);
  });
});

it('recognises pictures and videos by their names', () => {
  expect(isImage('photo.JPG')).toBe(true);
  expect(isImage('photo.webp')).toBe(false);
  expect(isVideo('https://a.vn/stream.m3u8?token=1')).toBe(true);
  expect(isVideo('clip.MP4')).toBe(false);
  expect(isVideo(undefined)).toBe(false);
});
