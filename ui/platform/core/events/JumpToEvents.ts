import { Observer } from '../collections/Observer';

const FOCUS_EXTERNAL_LINK = 'SKIP_TO_JUMP_TO_EXTERNAL_LINK_FOCUS';
const COLLAPSE_PANEL = 'COLLAPSE_JUMP_TO_PANEL';

/** Events by which a page with jump links notifies the layout that shows the links in a panel beside the page. */
class JumpToEventsClass extends Observer {
  constructor() {
    super({ events: [FOCUS_EXTERNAL_LINK, COLLAPSE_PANEL] });
  }

  /** Asks the layout to focus its panel of jump links, when no jump link on the page can take the focus. */
  focusExternalLink() {
    this.publish(FOCUS_EXTERNAL_LINK);
  }

  /** Collapses the panel of jump links after the user has followed a link. */
  collapseJumpToPanel() {
    this.publish(COLLAPSE_PANEL);
  }
}

export const JumpToEvents = new JumpToEventsClass();
