import { newDebugger } from '@tovu/runtime';
import type { Subscription } from '../../core/socket/Subscription';
import { getWebSocketClient } from '../../core/socket/WebSocketClient';
import { SegmentSender, type SpokenSegment } from './SegmentSender';
import type { SpeechIntents, SpeechMessage, TranscriptionMessage } from './speechMessages';

const TOPIC = '/speech/transcription';
/** How long to wait for the service, in ms. Later on, the user wouldn't expect the microphone to start. */
const PATIENCE = 10_000;
const NOT_ACCESSIBLE = 'Microphone not accessible';
const RECORDER_FAILED = 'Recording failed';

const AUDIO = {
  channelCount: 1,
  sampleRate: 48_000,
  echoCancellation: true,
  noiseSuppression: true,
};
const AUDIO_BITS_PER_SECOND = 128_000;
const FORMATS = ['audio/webm;codecs=opus', 'audio/webm'] as const;

interface RunListener {
  onListening(isListening: boolean): void;
  onError(error: unknown): void;
  onMessage(message: TranscriptionMessage): void;
  onDone(intents?: SpeechIntents): void;
}

const debug = newDebugger('SpeechClient');

export const canRecord = () =>
  Boolean(navigator.mediaDevices?.getUserMedia) && 'MediaRecorder' in window;

/**
 * A recording that the service turns into text. It ends only once, for whatever reason. A microphone or
 * subscription that is available only after the end is released at once.
 */
export class TranscriptionRun {
  isStopped = false;
  private subscription?: Subscription;
  private stream?: MediaStream;
  private recorder?: MediaRecorder;
  private sender?: SegmentSender;

  constructor(private readonly listener: RunListener) {}

  /** Starts to record what the user says. `rate` is the length of a recorded segment in ms. */
  async start(rate: number) {
    debug('Starting Client');
    const timer = setTimeout(() => this.fail().catch(logFailedStop), PATIENCE);
    try {
      this.subscription = await getWebSocketClient().subscribeToUserTopic(TOPIC, this.hear);
      clearTimeout(timer);
      if (!this.isStopped) {
        this.stream = await navigator.mediaDevices.getUserMedia({ audio: AUDIO });
      }
      if (!this.isStopped && this.stream) this.record(this.stream, rate);
    } catch {
      clearTimeout(timer);
      await this.fail();
    }
    if (this.isStopped) await this.release();
  }

  async stop() {
    if (this.isStopped) return;
    debug('Stopping transcription client');
    this.isStopped = true;
    this.sender?.stop();
    if (this.recorder?.state !== 'inactive') this.recorder?.stop();
    this.publish({ close: true });
    this.listener.onListening(false);
    await this.release();
  }

  /** Stops the recording, for code that doesn't wait until the recording has ended. */
  readonly end = () => {
    this.stop().catch(logFailedStop);
  };

  private record(stream: MediaStream, rate: number) {
    const [best, plain] = FORMATS;
    const mimeType = MediaRecorder.isTypeSupported(best) ? best : plain;
    const sender = new SegmentSender(mimeType, (segment) => this.publish(segment));
    const recorder = new MediaRecorder(stream, {
      mimeType,
      audioBitsPerSecond: AUDIO_BITS_PER_SECOND,
    });
    recorder.ondataavailable = ({ data }) => sender.add(data);
    recorder.onerror = (event) => {
      console.error('media error', event);
      this.listener.onError(RECORDER_FAILED);
    };
    // The recorder also stops by itself, after an error or when the microphone is unplugged.
    recorder.onstop = this.end;
    recorder.start(rate);
    this.recorder = recorder;
    this.sender = sender;
    this.listener.onListening(true);
  }

  private readonly hear = (message: SpeechMessage) => {
    const { type } = message;
    if (type === 'transcription') this.listener.onMessage(message);
    if (type === 'error') this.listener.onError(message.result);
    if (type === 'error' || type === 'client-closed' || type === 'transcription-complete') {
      this.end();
    }
    if (type === 'transcription-complete') this.listener.onDone(message.result?.intents);
  };

  private publish(message: SpokenSegment | { close: true }) {
    if (!this.subscription) return;
    getWebSocketClient()
      .publishUserMessage(TOPIC, { ...message, sub_id: this.subscription.subId })
      .catch((reason) => console.error('Failed to publish message:', reason));
  }

  private async fail() {
    if (this.isStopped) return;
    this.isStopped = true;
    this.listener.onError(NOT_ACCESSIBLE);
    await this.release();
  }

  private async release() {
    for (const track of this.stream?.getTracks() ?? []) track.stop();
    const { subscription } = this;
    this.subscription = undefined;
    if (subscription) await getWebSocketClient().unsubscribe(subscription);
  }
}

const logFailedStop = (error: unknown) => console.error('could not stop listening', error);
