import { Listeners } from '../../../ui/platform/core/collections/Listeners';
import type {
  ClassicHost,
  HostUnloadOptions,
} from '../../../ui/platform/core/navigation/classicHost';
import { classicScreens } from './classicScreens';
import { isOf } from './HelpFrame';

type UnloadHandler = Parameters<ClassicHost['addOnBeforeUnload']>[0];

/** The classic site around the client. A place is "client/" and a route, or "classic/" and a screen. */
export class HostWindow {
  /** What the user has opened, the latest last: pages of the client, and screens of the classic site. */
  private readonly places: string[] = [];
  private readonly unloadHandlers = new Listeners<[HostUnloadOptions]>();

  constructor(
    private readonly content: HTMLElement,
    private readonly home: string,
    private readonly onChange: (place: string, canGoBack: boolean) => void,
    private readonly openTopic: (topic: { trigger_id: string; id: string }) => void,
  ) {}

  get place() {
    return this.places.at(-1) ?? '';
  }

  /** If the client has unsaved changes, it asks the user first, who may decide to stay on the page. */
  async open(place: string, options: HostUnloadOptions = {}) {
    if (!(await this.mayLeave(options))) return;
    this.places.push(place);
    this.show();
  }

  async goBack() {
    if (this.places.length < 2 || !(await this.mayLeave())) return;
    this.places.pop();
    this.show();
  }

  addOnBeforeUnload(handler: UnloadHandler) {
    this.listen(this.unloadHandlers, handler);
  }

  /** Adds a listener for a page of the client, and removes it when that page is unloaded. */
  listen<Values extends unknown[]>(
    listeners: Listeners<Values>,
    handler: (...values: Values) => unknown,
  ) {
    const remove = listeners.add(handler);
    const frame = [...document.querySelectorAll('iframe')].find((one) => isOf(one, handler));
    frame?.contentWindow?.addEventListener('pagehide', remove);
    return frame;
  }

  /** Reports once whether the user can go back. Each page opens in a new frame, which registers again. */
  onBackState(handler: (state: { enabled: boolean }) => void) {
    handler({ enabled: this.places.length > 1 });
  }

  private async mayLeave(options: HostUnloadOptions = {}) {
    try {
      for (const handler of this.unloadHandlers) await handler(options);
      return true;
    } catch {
      return false;
    }
  }

  private show() {
    const { place } = this;
    this.content.replaceChildren(
      place.startsWith('client/') ? this.frame(place) : this.screen(place),
    );
    this.onChange(place, this.places.length > 1);
  }

  private frame(place: string) {
    const frame = document.createElement('iframe');
    frame.title = 'Worvio';
    frame.src = `${this.home}#${place.replace('client/', '')}`;
    return frame;
  }

  private screen(place: string) {
    const [name = '', query] = place.replace('classic/', '').split('?');
    const { title, text, topic } = classicScreens[name] ?? {
      title: 'Nothing here',
      text: 'The classic site has no such screen.',
    };
    const article = document.createElement('article');
    const heading = Object.assign(document.createElement('h1'), { textContent: title });
    const paragraph = Object.assign(document.createElement('p'), { textContent: text });
    article.append(heading, paragraph);
    for (const [label, value] of new URLSearchParams(query)) {
      article.append(
        Object.assign(document.createElement('p'), { textContent: `${label}: ${value}` }),
      );
    }
    if (topic) {
      const button = Object.assign(document.createElement('button'), {
        type: 'button',
        textContent: topic.label,
        onclick: () => this.openTopic(topic),
      });
      article.append(button);
    }
    return article;
  }
}
