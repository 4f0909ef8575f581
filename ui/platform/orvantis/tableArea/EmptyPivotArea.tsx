import { localize } from '@tovu/i18n';
import { StyledButton } from '../../components/buttons/StyledButton';
import { Spinner } from '../../components/display/Spinner';
import { themeModifiersClassNames } from '../../components/theming/themeModifiers';
import './texts';

interface EmptyPivotAreaProps {
  /** The table stands there, with nothing in it. */
  isEmptyReportCompleted: boolean;
  /** Missing where nobody may lay it out. */
  onEdit?: () => void;
}

/** Stands over a table that nobody has laid out yet. */
export const EmptyPivotArea = ({ isEmptyReportCompleted, onEdit }: EmptyPivotAreaProps) => (
  <div className={themeModifiersClassNames('c-empty-pivot-area')}>
    {isEmptyReportCompleted ? (
      onEdit && (
        <StyledButton
          primary
          className="c-empty-area__edit-button"
          label={localize('reports.createPivotTable')}
          onClick={onEdit}
        />
      )
    ) : (
      <Spinner />
    )}
  </div>
);
