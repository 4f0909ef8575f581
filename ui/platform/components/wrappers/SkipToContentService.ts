import { Observer } from '../../core/collections/Observer';

export const SKIP_TO_CONTENT_LIST_UPDATE = 'SKIP_TO_CONTENT_LIST_UPDATE';

/** A region of the page that keyboard users can skip to. */
export interface SkipToContentLink {
  id: number;
  title: string;
  /** Called when the user skips to the region, instead of moving the focus there. */
  onCustomClick?: () => void;
  containerElem: HTMLElement;
}

class SkipToContentServiceClass extends Observer {
  /** The regions that keyboard users can skip to, in the order in which they were mounted. */
  readonly contentLinksList: SkipToContentLink[] = [];

  constructor() {
    super({ events: [SKIP_TO_CONTENT_LIST_UPDATE] });
  }

  addLinkToList(link: SkipToContentLink) {
    if (this.find(link.id) >= 0) return;
    this.contentLinksList.push(link);
    this.publish(SKIP_TO_CONTENT_LIST_UPDATE, this.contentLinksList);
  }

  removeLinkFromList(id: number) {
    const index = this.find(id);
    if (index < 0) return;
    this.contentLinksList.splice(index, 1);
    this.publish(SKIP_TO_CONTENT_LIST_UPDATE, this.contentLinksList);
  }

  private find(id: number) {
    return this.contentLinksList.findIndex((link) => link.id === id);
  }
}

export const SkipToContentService = new SkipToContentServiceClass();

let lastId = 0;
export const skipLinkIds = {
  nextId() {
    lastId += 1;
    return lastId;
  },
};
