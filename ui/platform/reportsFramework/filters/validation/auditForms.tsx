import { localize } from '@tovu/i18n';
import { useId } from 'react';
import { TextInput } from '../../../components/formControls/inputs/TextInput';
import { RadioButton } from '../../../components/selection/RadioButton';
import { applyDecSep } from '../../../core/numbers/userNumbers';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import './texts';
import './audit.css';

interface AuditCheck {
  option: string;
  labelKey: string;
  /** The parameter for the factor in a check of tax forms, such as "Box 6 <> Box 5 * factor". */
  factor?: string;
  /** The parameter for the difference up to which a check accepts amounts that don't match, such as $1. */
  variance?: string;
  /** Whether the label itself says "within $" before the field for the accepted difference in amounts. */
  hasOwnWithin?: boolean;
}

const W2_CHECKS: readonly AuditCheck[] = [
  {
    option: '1',
    labelKey: 'reports.auditOptionA',
    factor: 'Box3Box4_Mult',
    variance: 'Box3Box4_Variance',
  },
  {
    option: '2',
    labelKey: 'reports.auditOptionB',
    factor: 'Box5Box6_Mult',
    variance: 'Box5Box6_Variance',
  },
  {
    option: '3',
    labelKey: 'reports.auditOptionC',
    variance: 'Box1Box16_Variance',
    hasOwnWithin: true,
  },
  { option: '4', labelKey: 'reports.auditOptionD' },
];

const T4_CHECKS: readonly AuditCheck[] = [
  {
    option: '1',
    labelKey: 'reports.auditT4OptionA',
    factor: 'Box24Box18_Mult',
    variance: 'Box24Box18_Variance',
  },
  { option: '2', labelKey: 'reports.auditT4OptionB' },
];

interface AuditFormProps {
  parameters: ReportSelector['parameters'];
  /** Called with a typed text and its parameter, or with `true` and the selected option. */
  onUpdatePopupValue: (value: string | true, name: string) => void;
}

export const AuditW2Form = (props: AuditFormProps) => <AuditForm {...props} checks={W2_CHECKS} />;
export const AuditT4Form = (props: AuditFormProps) => <AuditForm {...props} checks={T4_CHECKS} />;

function AuditForm({
  checks,
  parameters,
  onUpdatePopupValue,
}: AuditFormProps & { checks: readonly AuditCheck[] }) {
  const groupName = useId();
  const renderFigure = (name: string, ariaLabel: string) => (
    <TextInput
      name={name}
      ariaLabel={ariaLabel}
      value={applyDecSep(String(parameters[name] ?? ''))}
      // Replaces the user's decimal separator by a point, which the service expects.
      onChange={(text) => onUpdatePopupValue(text.replace(applyDecSep('.'), '.'), name)}
    />
  );
  return (
    <div className="c-audit__form" role="radiogroup" aria-label={localize('reports.audit')}>
      {checks.map(({ option, labelKey, factor, variance, hasOwnWithin }) => {
        const label = localize(labelKey);
        const within = hasOwnWithin ? '' : localize('reports.within');
        return (
          <div key={option} className="c-audit__option">
            <RadioButton
              name={groupName}
              value={option}
              label={label}
              checked={String(parameters.AuditOption) === option}
              onChange={() => onUpdatePopupValue(true, option)}
            />
            {factor && renderFigure(factor, label)}
            {variance && (
              <div className="c-audit__within">
                {within && <span aria-hidden="true">{within}</span>}
                {renderFigure(variance, `${label} ${within}`.trim())}
              </div>
            )}
          </div>
        );
      })}
    </div>
  );
}
