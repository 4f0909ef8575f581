/*
 * Runs the speech hook in a real browser, with a tone as the microphone and a fake socket as the
 * service. The hook's calls to the socket and to its callbacks end up in `log`, audio in
 * `segments`, and a test answers as the service through `say`. `beforeEach` renews this shared
 * state, so it must run before a test renders the hook. The tests follow a recording through its
 * possible ends and check that the microphone is off afterwards; the last one tests
 * `SegmentSender` alone.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { renderHook } from 'vitest-browser-react';
import { fakeService } from '../../core/http/fakeService';
import { SegmentSender } from './SegmentSender';
import type { SpeechMessage } from './speechMessages';
import { useSpeechTranscription } from './useSpeechTranscription';

const socket = {
  subscribeToUserTopic: vi.fn(),
  publishUserMessage: vi.fn(),
  unsubscribe: vi.fn(),
};
vi.mock('../../core/socket/WebSocketClient', () => ({ getWebSocketClient: () => socket }));

interface Published {
  chunk?: string;
  offset?: number;
  close?: boolean;
}

/** What `useSpeechTranscription` sends to the service, except audio, and to its callbacks, in order. */
let log: unknown[];
/**
 * Kept apart from `log`, because the number of audio pieces depends on timing and would make the
 * exact comparisons of `log` fail.
 */
let segments: Published[];
/** For each subscription, a function that sends a message of the service. */
let say: ((message: SpeechMessage) => void)[];
/**
 * The streams handed out so far, kept so that a test can see whether a track is still live.
 */
let streams: MediaStream[];

/** Replaces the microphone with a constant tone. */
async function listen() {
  const context = new AudioContext();
  const destination = context.createMediaStreamDestination();
  const oscillator = context.createOscillator();
  oscillator.connect(destination);
  oscillator.start();
  streams.push(destination.stream);
  return destination.stream;
}

beforeEach(async () => {
  // Browsers play and create no sound before the user has clicked on the page.
  await userEvent.click(document.body);
  [log, segments, say, streams] = [[], [], [], []];
  vi.spyOn(console, 'debug').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  fakeService(() => Response.json({ transcription_properties: { enabled: true, rate: 20 } }));
  vi.spyOn(navigator.mediaDevices, 'getUserMedia').mockImplementation(listen);
  socket.subscribeToUserTopic.mockImplementation(async (topic, onMessage) => {
    log.push(topic);
    // `push` returns the new length, so the subscription `id-1` belongs to `say[0]` and `id-2` to
    // `say[1]`.
    return { subId: `id-${say.push(onMessage)}` };
  });
  socket.publishUserMessage.mockImplementation(async (_topic, message) => {
    if (message.close) log.push(message);
    else segments.push(message);
  });
  socket.unsubscribe.mockImplementation(async ({ subId }) => void log.push(`end of ${subId}`));
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

async function renderSpeech() {
  const { result, unmount } = await renderHook(() =>
    useSpeechTranscription({
      onMessage: ({ result }) => log.push(result.message),
      onDoneTranscribing: (intents) => log.push(intents),
    }),
  );
  // Waits for the answer of the service, which also brings the rate of 20 ms. An earlier start
  // would record with the default rate.
  await vi.waitFor(() => expect(result.current.isEnabled).toBe(true));
  return {
    speech: result,
    unmount,
    // Reads `result.current` at the time of the call, to use what the latest render returned.
    start: () => result.current.startListening(),
    stop: () => result.current.stopListening(),
  };
}

const isMicrophoneOn = () =>
  streams.some((stream) => stream.getTracks().some(({ readyState }) => readyState === 'live'));
const transcription = (message: string): SpeechMessage => ({
  type: 'transcription',
  result: { message, complete: false, confidence: 0.9 },
});

test('what is said goes to the service in numbered pieces, until it has understood', async () => {
  const { speech, start } = await renderSpeech();
  // The second call finds a recording that hasn't stopped and returns, hence the single stream
  // below.
  await Promise.all([start(), start()]);
  await vi.waitFor(() => expect(segments.length).toBeGreaterThan(3));
  expect([speech.current.isListening, streams.length]).toEqual([true, 1]);
  expect(segments.map(({ offset }) => offset)).toEqual([...segments.keys()]);
  expect(segments[0]).toMatchObject({ mime: 'audio/webm;codecs=opus', sub_id: 'id-1' });
  // Joined together, the segments are a WebM file, which begins with these four bytes.
  const bytes = segments.map(({ chunk = '' }) => atob(chunk)).join('');
  expect(bytes.slice(0, 4)).toBe('\x1aE\xdf\xa3');

  say[0]?.(transcription('Who is'));
  const intents = { send_message: true };
  say[0]?.({ type: 'transcription-complete', result: { intents } });
  // Nothing is awaited since the service spoke: closing, unsubscribing and reporting happen within
  // that call. The close message must precede the unsubscription, which discards the `subId` it
  // needs.
  expect(log).toEqual([
    '/speech/transcription',
    'Who is',
    { close: true, sub_id: 'id-1' },
    'end of id-1',
    intents,
  ]);
  expect(isMicrophoneOn()).toBe(false);
  // React renders the new state later, unlike the entries in `log`.
  await vi.waitFor(() => expect(speech.current.isListening).toBe(false));

  // Empties `segments` too, so that the next recording's first piece is at index 0, where its
  // offset must be 0 again.
  const sent = segments.splice(0).length;
  await start();
  await vi.waitFor(() => expect(segments.length).toBeGreaterThan(0));
  expect([sent > 0, segments[0]?.offset]).toEqual([true, 0]);
  // The first recording's handler still works, but its message is dropped because a newer
  // recording has taken its place.
  say[0]?.(transcription('late'));
  say[1]?.({ type: 'error', result: 'Too loud' });
  await vi.waitFor(() => expect(speech.current.error).toBe('Too loud'));
  expect([log.includes('late'), isMicrophoneOn()]).toEqual([false, false]);
});

test.each([
  ['is stopped', ({ stop }: Awaited<ReturnType<typeof renderSpeech>>) => stop()],
  ['goes away', ({ unmount }: Awaited<ReturnType<typeof renderSpeech>>) => unmount()],
])('the microphone stays off when its user %s while the browser asks', async (_, leave) => {
  // Keeps the browser's question open until `allow` is called, so that the user leaves in between.
  const { promise: allowed, resolve: allow } = Promise.withResolvers<void>();
  vi.mocked(navigator.mediaDevices.getUserMedia).mockImplementation(() => allowed.then(listen));
  const speech = await renderSpeech();
  const started = speech.start();
  await vi.waitFor(() => expect(navigator.mediaDevices.getUserMedia).toHaveBeenCalled());
  await leave(speech);
  allow();
  await started;
  // The stream does arrive after the end, but its tracks are stopped at once and nothing is
  // recorded.
  expect([streams.length, isMicrophoneOn(), segments]).toEqual([1, false, []]);
  expect(log.at(-1)).toBe('end of id-1');
});

test.each([
  ['the user denies it', () => vi.mocked(navigator.mediaDevices.getUserMedia).mockRejectedValue(0)],
  [
    'it can’t be recorded',
    () =>
      vi.spyOn(MediaRecorder.prototype, 'start').mockImplementation(() => {
        // Fails after the microphone has been granted, so here a live stream has to be released as
        // well.
        throw new DOMException('No', 'NotSupportedError');
      }),
  ],
])('without a microphone nothing stays behind: %s', async (_, spoil) => {
  spoil();
  const { speech, start } = await renderSpeech();
  await start();
  await vi.waitFor(() => expect(speech.current.error).toBe('Microphone not accessible'));
  expect(speech.current.isListening).toBe(false);
  // No close message is sent, as the recording never began.
  expect(log).toEqual(['/speech/transcription', 'end of id-1']);
  expect(isMicrophoneOn()).toBe(false);
});

test('a service that listens late finds the microphone off', async () => {
  // Lets the ten seconds of waiting for the service pass without delay.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const { promise, resolve } = Promise.withResolvers<object>();
  socket.subscribeToUserTopic.mockReturnValue(promise);
  const { speech, start } = await renderSpeech();
  const started = start();
  await vi.advanceTimersByTimeAsync(10_000);
  await vi.waitFor(() => expect(speech.current.error).toBe('Microphone not accessible'));
  resolve({ subId: 'late' });
  await started;
  // The late subscription is ended as soon as it arrives, and the microphone is never asked for.
  // The topic isn't logged because the mock that logs it is replaced here.
  expect([log, streams]).toEqual([['end of late'], []]);
});

test('a recording that ends by itself is over', async () => {
  const { speech, start } = await renderSpeech();
  await start();
  // Stops the recording's tracks, as the browser does when the microphone is unplugged.
  for (const track of streams[0]?.getTracks() ?? []) track.stop();
  await vi.waitFor(() => expect(log.at(-1)).toBe('end of id-1'));
  await vi.waitFor(() => expect(speech.current.isListening).toBe(false));
});

test('when sending falls behind, the oldest segments go', async () => {
  const sent: number[] = [];
  const sender = new SegmentSender('audio/webm', ({ chunk }) => sent.push(atob(chunk).length));
  // The empty blob is ignored and size 1 is taken for sending at once. Sizes 2 to 30 then queue up
  // within the same loop, where 20 can wait, so 2 to 10 are dropped. That leaves 1 and 11 to 30,
  // which are 21 segments.
  for (let size = 0; size <= 30; size++) sender.add(new Blob(['a'.repeat(size)]));
  await vi.waitFor(() => expect(sent).toHaveLength(21));
  expect([sent[0], sent[1], sent.at(-1)]).toEqual([1, 11, 30]);
});
