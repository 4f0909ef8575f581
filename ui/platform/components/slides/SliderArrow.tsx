/*
 * Renders one of a slider's two arrow buttons. `isRight` alone picks the class, the direction and
 * the text, so these three always agree. The click handler, the disabled state and the tracking id
 * pass through to the button unchanged.
 */
import { localize } from '@tovu/i18n';
import { classNames } from '../../core/dom/domUtils';
import { SideArrowButton } from '../buttons/SideArrowButton';
import { LightBackgroundThemingComp } from '../theming/themeSurfaces';
import './texts';

interface SliderArrowProps {
  onClick: () => void;
  isRight?: boolean;
  isDisabled?: boolean;
  /** Whether the arrow lies over the slides. It is then styled for a light background. */
  isOverSlides: boolean;
  trackingId?: string;
}

const { DIRECTIONS, MODES } = SideArrowButton;

export function SliderArrow({ isRight = false, isOverSlides, ...props }: SliderArrowProps) {
  const arrow = (
    <div className={classNames('c-slider__arrow', isRight ? 'm-next' : 'm-prev')}>
      <SideArrowButton
        {...props}
        mode={MODES.SQUARE}
        direction={isRight ? DIRECTIONS.RIGHT : DIRECTIONS.LEFT}
        title={localize(isRight ? 'core.slider.nextFrame' : 'core.slider.prevFrame')}
      />
    </div>
  );
  // The wrapper goes around the finished arrow, so the button's props are the same in both cases.
  return isOverSlides ? <LightBackgroundThemingComp>{arrow}</LightBackgroundThemingComp> : arrow;
}
