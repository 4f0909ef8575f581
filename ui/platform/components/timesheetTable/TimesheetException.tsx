import { localize } from '@tovu/i18n';
import { classNames } from '../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { IconButton } from '../buttons/IconButton';
import { useCompactModifiers } from '../density/useDensity';
import './texts';
import './TimesheetException.css';

interface TimesheetExceptionProps {
  exception: {
    display_name?: string;
    colors?: { background?: string; foreground?: string };
    isColumnView?: boolean;
    /** Set if a user has changed this problem of the timesheet, such as a missed punch, by hand. */
    override?: unknown;
  };
  onDeleteExceptionsClick?: () => void;
  hideOverrideFlag?: boolean;
}

/** Shows a problem in a timesheet, such as an employee who forgot to clock out. */
export function TimesheetException({
  exception: { display_name = '', colors, isColumnView, override },
  onDeleteExceptionsClick,
  hideOverrideFlag,
}: TimesheetExceptionProps) {
  return (
    <div
      className={classNames(
        'c-exception',
        isColumnView && 'm-column-view',
        useCompactModifiers(),
        useBackgroundModifiers(),
      )}
    >
      {Boolean(override) && !hideOverrideFlag && (
        <span className="c-table__red-marker">{'e\u00a0'}</span>
      )}
      <div
        className="c-exception__body"
        style={{ backgroundColor: colors?.background, color: colors?.foreground }}
      >
        <span>{display_name}</span>
      </div>
      {onDeleteExceptionsClick && (
        <IconButton
          iconName="icon-delete"
          modifiers="m-small-items"
          ariaLabel={localize('core.delete')}
          trackingId="timesheet-exception-delete"
          onClick={onDeleteExceptionsClick}
        />
      )}
    </div>
  );
}
