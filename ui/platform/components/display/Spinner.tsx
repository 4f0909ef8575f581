import { classNames } from '../../core/dom/domUtils';
import { isPortalEmbedded } from '../../core/navigation/portal/portalAddress';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { LightBackgroundThemingComp } from '../theming/themeSurfaces';
import './Spinner.css';

/** Marks spinners, by which other code recognizes that the page is still loading. */
const DATA_LOADING_INDICATOR = 'data-loading-indicator';

interface PortalSpinnerProps {
  role?: string;
  ariaLabel?: string;
  ariaLabelledBy?: string;
}

interface SpinnerProps extends PortalSpinnerProps {
  /** The text below the spinner. */
  message?: string;
  /** The spinner's size, from 1 to 5 as for icons. */
  size?: number;
  isSmallVerticalIndents?: boolean;
  className?: string;
}

/** Attributes of all spinners. Only an element with a role can have an accessible name. */
const describe = ({ role, ariaLabel, ariaLabelledBy }: PortalSpinnerProps) => ({
  role: role ?? (ariaLabel || ariaLabelledBy ? 'progressbar' : undefined),
  'aria-label': ariaLabel,
  'aria-labelledby': ariaLabelledBy,
  [DATA_LOADING_INDICATOR]: '',
});

/** Shown while content loads. */
export function Spinner({
  message = '',
  size = 3,
  isSmallVerticalIndents = false,
  className,
  role,
  ariaLabel,
  ariaLabelledBy,
}: SpinnerProps) {
  const backgroundModifiers = useBackgroundModifiers();
  if (isPortalEmbedded())
    return <HCMSpinner role={role} ariaLabel={ariaLabel} ariaLabelledBy={ariaLabelledBy} />;
  return (
    <div
      className={classNames(
        backgroundModifiers,
        'loader',
        isSmallVerticalIndents && 'm-small-vertical-indents',
        size && `m-size-${size}x`,
        className,
      )}
      data-test="spinner"
      {...describe({ role, ariaLabel, ariaLabelledBy })}
    >
      <Ring className="c-loader__icon" />
      {message && <p className="c-loader__message">{message}</p>}
    </div>
  );
}
Spinner.DATA_LOADING_INDICATOR = DATA_LOADING_INDICATOR;

const Ring = ({ className }: { className: string }) => (
  <svg className={className} viewBox="0 0 24 24" aria-hidden="true" focusable="false">
    <circle cx="12" cy="12" r="10" />
    <circle cx="12" cy="12" r="10" pathLength="100" />
  </svg>
);

const EIGHTHS = [0, 1, 2, 3, 4, 5, 6, 7];

/** The loading indicator of the website that can embed the client. */
export const HCMSpinner = (props: PortalSpinnerProps) => (
  <div className={classNames('hcm-spinner', useBackgroundModifiers())} {...describe(props)}>
    <div className="spinner-circles">
      {EIGHTHS.map((eighth) => (
        <div
          key={eighth}
          className={`spinner-circle spinner-circle-${eighth + 1}`}
          style={{ '--eighth': eighth }}
        />
      ))}
    </div>
  </div>
);

/** A spinner for light areas within a dark background. */
export const UnstyledSpinner = (props: SpinnerProps) => (
  <LightBackgroundThemingComp>
    <Spinner {...props} />
  </LightBackgroundThemingComp>
);

/** A moving bar, for tasks whose duration is unknown. */
export const Progress = () => (
  <div className={classNames('progress-bar', useBackgroundModifiers())} />
);
