/** Tells which column a table that is swiped sideways begins with, and swipes it to another one. */
export class HorizontalSwipeController {
  private element?: HTMLElement;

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
    this.follow();
  }

  destroy() {
    this.element?.removeEventListener('scroll', this.follow);
    this.element = undefined;
  }

  /** Does nothing while there is no table, as when it loads. */
  slideTo(step: number) {
    this.element?.scrollTo({ left: step * this.stepWidth, behavior: 'smooth' });
  }

  private follow = () => {
    if (this.element) this.onStep(Math.round(this.element.scrollLeft / this.stepWidth));
  };
}
