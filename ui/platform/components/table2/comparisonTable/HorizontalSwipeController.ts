import { PREFERS_REDUCED_MOTION } from '../../../core/UiConstants';

/** The events that end scrolling to a column: the column is reached, or the user takes over. */
const ENDS = ['scrollend', 'pointerdown'] as const;

/** Reports the first visible column of a table that is swiped sideways, and scrolls to a given column. */
export class HorizontalSwipeController {
  private element?: HTMLElement;
  /** The column to which the table is scrolling. The columns on the way aren't reported. */
  private target?: number;

  constructor(
    /** The width of a column, in px. */
    private readonly stepWidth: number,
    /** Takes the index of the first visible column. Called for every scrolled frame. */
    private readonly onStep: (step: number) => void,
  ) {}

  init(element: HTMLElement) {
    this.destroy();
    this.element = element;
    element.addEventListener('scroll', this.follow, { passive: true });
    for (const event of ENDS) element.addEventListener(event, this.release, { passive: true });
    this.follow();
  }

  destroy() {
    this.element?.removeEventListener('scroll', this.follow);
    for (const event of ENDS) this.element?.removeEventListener(event, this.release);
    this.element = undefined;
  }

  /** Scrolls to the column with the given index. Does nothing while there is no table, as when it loads. */
  slideTo(step: number) {
    if (!this.element) return;
    this.target = step;
    this.onStep(step);
    this.element.scrollTo({
      left: step * this.stepWidth,
      behavior: PREFERS_REDUCED_MOTION ? 'instant' : 'smooth',
    });
  }

  private follow = () => {
    if (!this.element) return;
    const step = Math.round(this.element.scrollLeft / this.stepWidth);
    if (this.target !== undefined && this.target !== step) return;
    // Forgets the wanted column once it is reached, since not every browser fires `scrollend`.
    this.target = undefined;
    this.onStep(step);
  };

  private release = () => {
    this.target = undefined;
    this.follow();
  };
}
