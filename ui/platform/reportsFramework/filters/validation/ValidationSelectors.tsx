/*
 * Shows the audit of a report as a toggle and a link to its settings, if the report's selectors
 * include a visible one. Both controls hand a changed copy of the audit to the same callback,
 * which merges it into the full list for `onApply`. No state is kept here, so the toggle moves
 * only when the parent renders with new selectors.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { openPart } from '../../../components/popups/openPart';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import { Toggle2 } from '../../../components/selection/Toggle2';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import './texts';
import './audit.css';

interface ValidationSelectorsProps {
  selectors: readonly ReportSelector[];
  /** Called with all parameters of the report. Runs the report. */
  onApply: (selectors: ReportSelector[]) => void;
}

/** For reports of year-end tax forms: the audit, which finds forms with contradictory data. */
export function ValidationSelectors({ selectors, onApply }: ValidationSelectorsProps) {
  // Found by name, but replaced by type below, since the type differs between forms, such as
  // `W2Audit` and `T4Audit`.
  const audit = selectors.find(({ name }) => name === 'Audit');
  if (!audit?.is_visible) return null;
  // The changed audit goes to the end and the others keep their order: [audit, Year] becomes
  // [Year, audit].
  const apply = (changed: ReportSelector) =>
    onApply([...selectors.filter(({ type }) => type !== changed.type), changed]);
  return <Audit selector={audit} onApply={apply} />;
}

interface AuditProps {
  selector: ReportSelector;
  onApply: (selector: ReportSelector) => void;
}

/** Switches the audit of tax forms on and off, and opens its settings. */
export function Audit({ selector, onApply }: AuditProps) {
  // `parameters` may be missing. `AuditEnabled` is a string, and '0' would be truthy, so the
  // toggle converts it to a number first; a missing value gives NaN, which means off.
  const { parameters } = selector;
  const label = localize('reports.audit');
  const open = () =>
    openPart(import('./AuditFormPopupContainer'), ({ AuditFormPopupContainer }) =>
      ViewPopupService.showPopup({
        id: 'AUDIT_SELECTOR',
        componentElement: <AuditFormPopupContainer selector={selector} onApply={onApply} />,
      }),
    );
  return (
    <div className="c-audit__toggle">
      <Toggle2
        name="AuditEnabled"
        title={label}
        checked={Boolean(Number(parameters?.AuditEnabled))}
        onChange={(isOn) =>
          onApply({ ...selector, parameters: { ...parameters, AuditEnabled: isOn ? '1' : '0' } })
        }
      />
      <StyledButton noPresetStyles buttonClasses="btn-link" label={label} onClick={open} />
    </div>
  );
}
