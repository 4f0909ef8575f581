import { localize } from '@tovu/i18n';
import { useRef } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { Link } from '../../../components/links/Link';
import { classNames } from '../../../core/dom/domUtils';
import { NavigationModel } from '../../../core/navigation/NavigationModel';
import { useEffectOnce } from '../../../core/react/hooks/commonHooks';
import { hasNewLook } from '../../../core/user/companyLook';
import type { PunchButton } from '../../../core/user/PunchConfig';
import './TimesheetButtonsGrid.css';
import '../texts';

const PILL_COUNT = 4;
/** The small punch buttons stand in pairs unless any of their labels has more characters than this. */
const SHORT_LABEL = 10;
const TIMESHEET = 'time/timesheet';

type PressHandler = (button: PunchButton) => unknown;

interface TimesheetButtonsGridProps {
  buttonConfigMap: {
    button: PunchButton;
    /** Called on a click. `defaultHandler` and `showPopup` are the props with these names. */
    handler: (button: PunchButton, defaultHandler: PressHandler, showPopup: PressHandler) => void;
  }[];
  defaultHandler: PressHandler;
  showPopup: PressHandler;
  /**
   * The `type` of the large punch button that stands out. By default, the first button stands out, with `null`
   * none.
   */
  mainType?: string | null;
  /** Whether the first punch button gets the focus. */
  setFocus?: boolean;
}

/** The buttons of a punch clock: four large ones, and the others in rows below. */
export function TimesheetButtonsGrid({
  buttonConfigMap,
  defaultHandler,
  showPopup,
  mainType,
  setFocus = false,
}: TimesheetButtonsGridProps) {
  const firstButton = useRef<HTMLButtonElement>(null);
  useEffectOnce(() => {
    if (setFocus) firstButton.current?.focus();
  });
  const pills = buttonConfigMap.slice(0, PILL_COUNT);
  const main =
    mainType === null
      ? undefined
      : (pills.find(({ button }) => button.type === mainType) ?? pills[0]);
  const others = buttonConfigMap.slice(PILL_COUNT);
  const isNarrow = others.some(({ button: { label = '' } }) => label.length > SHORT_LABEL);
  const rows = toRows(others, isNarrow ? 1 : 2);
  const isModern = hasNewLook();

  return (
    <div className="c-timesheet-buttons-grid">
      {pills.map(({ button, handler }, index) => (
        <div
          key={index}
          className={classNames('c-timesheet-buttons-grid__pill-buttons', {
            'm-main': button === main?.button,
          })}
        >
          <StyledButton
            buttonRef={index === 0 ? firstButton : undefined}
            primary={button.state !== 'inactive'}
            disabled={button.state === 'disabled'}
            iconClasses={button.icon}
            label={button.label}
            trackingId={button.trackingId}
            buttonClasses={isModern ? undefined : 'm-full-width m-static-icon'}
            onClick={() => handler(button, defaultHandler, showPopup)}
          />
        </div>
      ))}
      {rows.length > 0 && (
        <div className="c-timesheet-buttons-grid__buttons-container">
          {rows.map((row, rowIndex) => (
            <div key={rowIndex} className="c-timesheet-buttons-grid__button-row">
              {row.map(({ button, handler }, index) => (
                <div
                  key={index}
                  className={`c-timesheet-buttons-grid__${isNarrow ? 'one' : 'two'}-button`}
                >
                  <IconButton
                    iconName={button.icon}
                    modifiers={button.state && 'm-only-icons'}
                    isDisabled={button.state === 'disabled'}
                    trackingId={`${button.trackingId}-${button.label}-${index}`}
                    onClick={() => handler(button, defaultHandler, showPopup)}
                  >
                    {button.label}
                  </IconButton>
                </div>
              ))}
            </div>
          ))}
        </div>
      )}
      {NavigationModel.getNavItems(`${TIMESHEET}/timesheets`).length > 0 && (
        <div className="c-timesheet-buttons-grid__link">
          <Link to={TIMESHEET}>{localize('core.employeeHub.viewMyTimesheet')}</Link>
        </div>
      )}
    </div>
  );
}

function toRows<T>(items: T[], length: number): T[][] {
  return items.length ? [items.slice(0, length), ...toRows(items.slice(length), length)] : [];
}
