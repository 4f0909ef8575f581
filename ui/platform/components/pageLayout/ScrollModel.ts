import { cloneElement, type ReactElement } from 'react';

/** In px. */
interface ScrollState {
  scrollPos: number;
  scrollWidth: number;
  clientWidth: number;
}

interface Subscriber {
  applyModel(): void;
}

/** How far a page's content is scrolled sideways. The content and the bar in the footer keep in step by it. */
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

  /** Tells all but the one who publishes. */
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

/** One of the two boxes that scroll together. */
class ScrollSubscriber implements Subscriber {
  /** Where the other box has moved this one to. */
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
   * Browsers round positions, each box in its own way. One that tells where it has been moved to would
   * push the other back, and both would tremble.
   */
  protected readPosition({ scrollLeft }: HTMLElement) {
    if (scrollLeft === this.moved) return this.model.getModel().scrollPos;
    this.moved = undefined;
    return scrollLeft;
  }
}

/** For the content. */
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

/** For a bar that has nothing in it but an element as wide as there is to scroll. */
export class ScrollingRowSubscriber extends ScrollSubscriber {
  publishScrollPos(container: HTMLElement) {
    const scrollPos = this.readPosition(container);
    this.model.updateModel({ ...this.model.getModel(), scrollPos }, this);
  }

  /** The end of the bar is the end of the content, however wide either of them is. */
  applyChangesToFakeElement(container: HTMLElement, element: HTMLElement) {
    const { scrollWidth, clientWidth } = this.model.getModel();
    const hidden = scrollWidth - clientWidth;
    // Sizes are rounded too: 1 px may be nothing.
    container.toggleAttribute('data-scrollable', hidden > 1);
    element.style.width = `calc(100% + ${hidden}px)`;
    this.move(container);
  }

  initFakeElement(container: HTMLElement, element: HTMLElement) {
    this.applyChangesToFakeElement(container, element);
  }
}
