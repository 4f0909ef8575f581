import { Observer } from '../collections/Observer';

const FOCUS_EXTERNAL_LINK = 'SKIP_TO_JUMP_TO_EXTERNAL_LINK_FOCUS';
const COLLAPSE_PANEL = 'COLLAPSE_JUMP_TO_PANEL';

/** What a page with jump links tells the layout that shows them in a panel beside it. */
class JumpToEventsClass extends Observer {
  constructor() {
    super({ events: [FOCUS_EXTERNAL_LINK, COLLAPSE_PANEL] });
  }

  /** The page has no link of its own that could take the focus. */
  focusExternalLink() {
    this.publish(FOCUS_EXTERNAL_LINK);
  }

  /** A jump has begun. */
  collapseJumpToPanel() {
    this.publish(COLLAPSE_PANEL);
  }
}

export const JumpToEvents = new JumpToEventsClass();
