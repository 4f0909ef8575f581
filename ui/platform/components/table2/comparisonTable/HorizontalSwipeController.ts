import { PREFERS_REDUCED_MOTION } from '../../../core/UiConstants';

/** What ends a swipe, or takes it over. */
const ENDS = ['scrollend', 'pointerdown'] as const;

/** Tells which column a table that is swiped sideways begins with, and swipes it to another one. */
export class HorizontalSwipeController {
  private element?: HTMLElement;
  /** Where it is being swiped to; what it passes on the way isn't reported. */
  private target?: number;

  constructor(
    /** In px. */
    private readonly stepWidth: number,
    /** Called for every scrolled frame. */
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

  /** Does nothing while there is no table, as when it loads. */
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
    // Not every browser tells when scrolling ends.
    this.target = undefined;
    this.onStep(step);
  };

  private release = () => {
    this.target = undefined;
    this.follow();
  };
}
