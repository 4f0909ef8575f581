/*
 * Drives the picture cache through overlapping requests whose answers the test releases by hand,
 * and checks what is stored for user 7 after each round. The rounds build on each other: the
 * picture from the first must survive the second and be gone after the third.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fakeService } from '../http/fakeService';
import { ImageCacheService } from './ImageCacheService';

afterEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

const image = (text: string) => new Response(new Blob([text], { type: 'image/png' }));

test('the newest picture stays, whatever slower or failed requests bring', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const answers = Array.from({ length: 5 }, () => Promise.withResolvers<Response>());
  // The last digit of the address picks the answer, so `save(2)` waits for `answers[2]`.
  fakeService(({ url }) => answers[Number(url.slice(-1))]?.promise ?? Response.error());
  const save = (id: number) => ImageCacheService.saveUserPic(`https://a.example/${id}`, 7);

  const older = save(1);
  const newer = save(2);
  answers[2]?.resolve(image('new'));
  await newer;
  // By now the key's change count is 2, so the request that began as change 1 must drop its
  // picture.
  answers[1]?.resolve(image('old'));
  await older;
  expect(await ImageCacheService.getUserPic(7)).toBe(`data:image/png;base64,${btoa('new')}`);

  const failed = save(3);
  answers[3]?.resolve(new Response('', { status: 404 }));
  await failed;
  expect(await ImageCacheService.getUserPic(7)).toContain(btoa('new'));

  const overtaken = save(4);
  // Removing counts as a change too, which keeps the picture that is still loading from being
  // stored afterwards.
  await ImageCacheService.removeUserPicture(7);
  answers[4]?.resolve(image('gone'));
  await overtaken;
  expect(await ImageCacheService.getUserPic(7)).toBeUndefined();
});
