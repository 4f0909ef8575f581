import { localize } from '@tovu/i18n';
import { StyledButton } from '../../components/buttons/StyledButton';
import { Spinner } from '../../components/display/Spinner';
import { illustrationNames } from '../../components/icons/illustrations/illustrationNames';
import { EmptyNotice } from '../../components/messages/EmptyNotice';
import { themeModifiersClassNames } from '../../components/theming/themeModifiers';
import './texts';

interface EmptyPivotAreaProps {
  /** Whether the table has been loaded, and is empty. */
  isEmptyReportCompleted: boolean;
  /** Opens the selection of the table's fields. `undefined` if the user can't edit the table. */
  onEdit?: () => void;
}

/** Replaces a table that has no fields yet. */
export const EmptyPivotArea = ({ isEmptyReportCompleted, onEdit }: EmptyPivotAreaProps) => (
  <div className={themeModifiersClassNames('c-empty-pivot-area')}>
    {isEmptyReportCompleted ? (
      <EmptyNotice
        illustration={illustrationNames.SPREAD_SHEET}
        title={localize('insights_explorer.emptyTable.title')}
        buttons={
          onEdit && (
            <StyledButton
              primary
              className="c-empty-area__edit-button"
              label={localize('reports.createPivotTable')}
              onClick={onEdit}
            />
          )
        }
      >
        {localize(`insights_explorer.emptyTable.${onEdit ? 'text' : 'readOnlyText'}`)}
      </EmptyNotice>
    ) : (
      <Spinner />
    )}
  </div>
);
