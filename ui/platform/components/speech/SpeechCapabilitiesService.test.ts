/*
 * Checks that the shared service object keeps a good answer and asks again after a bad one.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../core/http/fakeService';
import { SpeechCapabilitiesService } from './SpeechCapabilitiesService';

afterEach(() => vi.restoreAllMocks());

test('all who ask share one answer, but no failure', async () => {
  const ask = () => SpeechCapabilitiesService.getSpeechCapabilities();
  // The bad answers must come first, since a good one stays for good.
  fakeService(() => Response.json({}, { status: 503 }));
  await expect(ask()).rejects.toBeTruthy();
  fakeService(() => new Response(''));
  expect(await ask()).toBeFalsy();
  const information = { transcription_properties: { enabled: true } };
  const requests = fakeService(() => Response.json(information));
  expect(await Promise.all([ask(), ask()])).toEqual([information, information]);
  expect(await ask()).toEqual(information);
  // Three calls, two of them simultaneous, led to one request.
  expect(requests).toHaveLength(1);
});
