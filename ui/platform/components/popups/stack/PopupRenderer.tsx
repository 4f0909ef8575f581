import { render } from '../../../core/react/renderRoots';
import { ComponentPopup } from './ComponentPopup';
import type { GenericPopup } from './GenericPopup';
import { renderLegacyPopup } from './LegacyPopupRenderer';

/** Renders a popup into its element, and resolves once the content is on the page. */
export class PopupRenderer {
  private waiting: (() => void)[] = [];
  private failedPopup?: GenericPopup;
  private failures = 0;

  constructor(private readonly element: HTMLElement) {}

  render(popup: GenericPopup) {
    return new Promise<void>((resolve) => {
      // React may finish several renderings at once, so the promises of all of them wait in a list.
      this.waiting.push(resolve);
      if (popup.isLegacy) renderLegacyPopup(popup, this.element, this.finish);
      else render(this.getComponentPopup(popup), this.element);
    });
  }

  private getComponentPopup(popup: GenericPopup) {
    // A popup that replaces a failed one is mounted again, so that the error disappears.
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
