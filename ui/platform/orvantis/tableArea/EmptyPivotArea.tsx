import { localize } from '@tovu/i18n';
import { StyledButton } from '../../components/buttons/StyledButton';
import { Spinner } from '../../components/display/Spinner';
import { illustrationNames } from '../../components/icons/illustrations/illustrationNames';
import { EmptyNotice } from '../../components/messages/EmptyNotice';
import { themeModifiersClassNames } from '../../components/theming/themeModifiers';
import './texts';

interface EmptyPivotAreaProps {
  /** The table is there, with nothing in it. */
  isEmptyReportCompleted: boolean;
  /** Missing where one may only read. */
  onEdit?: () => void;
}

/** Stands in place of a table that nobody has laid out yet. */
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
