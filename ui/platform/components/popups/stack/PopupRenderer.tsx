import { render } from '../../../core/react/renderRoots';
import { ComponentPopup } from './ComponentPopup';
import type { GenericPopup } from './GenericPopup';
import { renderLegacyPopup } from './LegacyPopupRenderer';

/** Draws a popup into its element, and says when its content has got there. */
export class PopupRenderer {
  private waiting: (() => void)[] = [];
  private failedPopup?: GenericPopup;
  private failures = 0;

  constructor(private readonly element: HTMLElement) {}

  render(popup: GenericPopup) {
    return new Promise<void>((resolve) => {
      // Several drawings may reach the page at once.
      this.waiting.push(resolve);
      if (popup.isLegacy) renderLegacyPopup(popup, this.element, this.finish);
      else render(this.getComponentPopup(popup), this.element);
    });
  }

  private getComponentPopup(popup: GenericPopup) {
    // Where one has failed, another one starts afresh.
    if (this.failedPopup && this.failedPopup !== popup) {
      this.failedPopup = undefined;
      this.failures += 1;
    }
    const handleFailure = () => {
      this.failedPopup = popup;
    };
    return (
      <ComponentPopup
        key={this.failures}
        popup={popup}
        onRendered={this.finish}
        onFailed={handleFailure}
      />
    );
  }

  private finish = () => {
    const waiting = this.waiting;
    this.waiting = [];
    for (const resolve of waiting) resolve();
  };
}
