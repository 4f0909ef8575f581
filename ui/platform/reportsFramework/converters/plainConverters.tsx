/*
 * Converters for cells that have no text of their own: one renders an empty span, the other a
 * checkbox that is named after its row.
 */
import { localize } from '@tovu/i18n';
import type {
  BasicReportContext,
  ReportCellValue,
  ReportRowData,
} from '../../components/lookupsReportBased/common/reportContract';
import { CheckBox } from '../../components/selection/CheckBox';
import { CellConverter } from './CellConverter';
import './texts';

/** Renders nothing, for cells without a converter. */
export class EmptyConverter extends CellConverter {
  override getData() {
    return <span />;
  }

  override getTextualData() {
    return '';
  }
}

export class CheckboxConverter extends CellConverter {
  override getData(_value: ReportCellValue, _context: BasicReportContext, row?: ReportRowData) {
    // Without a row, or with an empty description, the checkbox gets the general label, so that no
    // blank name is put into the text.
    const description = row?.rowDescription;
    const name = description
      ? localize('core.selectNamed', [description])
      : localize('core.select');
    return <CheckBox modifiers="m-box" ariaLabel={name} />;
  }

  override getTextualData() {
    return '';
  }
}
