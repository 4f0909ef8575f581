import { cloneElement, type ReactElement } from 'react';

/** The scroll position and the sizes of a page's content, in px. */
interface ScrollState {
  scrollPos: number;
  scrollWidth: number;
  clientWidth: number;
}

interface Subscriber {
  applyModel(): void;
}

/** The horizontal scroll position that a page's content shares with the scrollbar in the footer. */
export class ScrollModel {
  private state: ScrollState = { scrollPos: 0, scrollWidth: 0, clientWidth: 0 };
  private subscribers: readonly Subscriber[] = [];

  getModel() {
    return this.state;
  }

  subscribe(subscriber: Subscriber) {
    this.subscribers = [...this.subscribers, subscriber];
  }

  unSubscribe(subscriber: Subscriber) {
    this.subscribers = this.subscribers.filter((other) => other !== subscriber);
  }

  addToReactElem<Props>(element: ReactElement<Props>) {
    return cloneElement(element as ReactElement<{ scrollModel?: ScrollModel }>, {
      scrollModel: this,
    });
  }

  /** Notifies all subscribers of a new scroll position, except the one that publishes it. */
  updateModel(state: ScrollState, publisher: Subscriber) {
    const { scrollPos, scrollWidth, clientWidth } = this.state;
    const isSame =
      scrollPos === state.scrollPos &&
      scrollWidth === state.scrollWidth &&
      clientWidth === state.clientWidth;
    if (isSame) return;
    this.state = state;
    for (const subscriber of this.subscribers) {
      if (subscriber !== publisher) subscriber.applyModel();
    }
  }
}

/** Connects the page's content, or the scrollbar in its footer, to the scroll position they share. */
class ScrollSubscriber implements Subscriber {
  /** The latest scroll position that was set by code, not by the user, as the browser has rounded it. */
  private moved?: number;

  constructor(
    protected readonly model: ScrollModel,
    private readonly onChange: () => void,
  ) {
    model.subscribe(this);
  }

  applyModel() {
    this.onChange();
  }

  unRegister() {
    this.model.unSubscribe(this);
  }

  protected move(container: HTMLElement) {
    container.scrollLeft = this.model.getModel().scrollPos;
    this.moved = container.scrollLeft;
  }

  /**
   * Browsers round the scroll positions of the content and of its scrollbar differently. If one of them
   * reported the rounded position to which it was moved, the other would move again, and both would flicker.
   */
  protected readPosition({ scrollLeft }: HTMLElement) {
    if (scrollLeft === this.moved) return this.model.getModel().scrollPos;
    this.moved = undefined;
    return scrollLeft;
  }
}

/** Connects the page's content to the scroll position that it shares with the footer's scrollbar. */
export class ContentScrollSubscriber extends ScrollSubscriber {
  publishModel(container: HTMLElement) {
    const { scrollWidth, clientWidth } = container;
    const scrollPos = this.readPosition(container);
    this.model.updateModel({ scrollPos, scrollWidth, clientWidth }, this);
  }

  applyChangesToMasterElement(container: HTMLElement) {
    this.move(container);
  }
}

/** Connects the footer's scrollbar to the scroll position that it shares with the page's content. */
export class ScrollingRowSubscriber extends ScrollSubscriber {
  publishScrollPos(container: HTMLElement) {
    const scrollPos = this.readPosition(container);
    this.model.updateModel({ ...this.model.getModel(), scrollPos }, this);
  }

  /** Makes the scrollbar's empty element as wide as needed to scroll as far as the page's content. */
  applyChangesToFakeElement(container: HTMLElement, element: HTMLElement) {
    const { scrollWidth, clientWidth } = this.model.getModel();
    const hidden = scrollWidth - clientWidth;
    // Browsers also round sizes, so a difference of 1 px may mean that there is nothing to scroll.
    container.toggleAttribute('data-scrollable', hidden > 1);
    element.style.width = `calc(100% + ${hidden}px)`;
    this.move(container);
  }

  initFakeElement(container: HTMLElement, element: HTMLElement) {
    this.applyChangesToFakeElement(container, element);
  }
}
