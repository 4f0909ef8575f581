import { StyledButton } from '../../../components/buttons/StyledButton';
import type {
  BasicReportContext,
  ReportCellValue,
  ReportRowData,
} from '../../../components/lookupsReportBased/common/reportContract';
import { isSafeAddress } from '../../../core/dom/safeAddress';
import { CellConverter } from '../CellConverter';
import { LinkConverterClassicRef } from './LinkConverterClassicRef';
import { LinkConverterSpaRef } from './LinkConverterSpaRef';
import { canNavigate, navigateByCellProperties, readLinkCell } from './linkCell';

export const LINK_TRACKING_IDS = { BTN_HYBRID: 'a814e39c-958e-4948-8ee6-72ec272fdc73' };

/** The words of a link with those that tell its row from others, none of them twice. */
function nameInRow(words: string, row?: ReportRowData) {
  const description = typeof row?.rowDescription === 'string' ? row.rowDescription : '';
  const isTold = ` ${description.replaceAll(',', ' ')} `.includes(` ${words} `);
  return isTold ? description : `${words} ${description}`.trim();
}

/** Leads to a page of the client, or else to one of the classic host. */
export class LinkConverter extends CellConverter {
  override getTextualData(value: ReportCellValue) {
    return readLinkCell(value)?.label ?? '';
  }

  override getDataCellTooltip(value: ReportCellValue) {
    return this.getTextualData(value);
  }

  override getData(value: ReportCellValue, _context?: BasicReportContext, row?: ReportRowData) {
    const link = readLinkCell(value);
    if (!link) return undefined;
    if (link.route) {
      const tooltip = link.icon?.tooltip || link.tooltip || link.label;
      const name = tooltip && nameInRow(tooltip, row);
      return <LinkConverterSpaRef link={link} tooltip={tooltip} ariaLabel={name} />;
    }
    if (link.onclick || isSafeAddress(link.href)) return <LinkConverterClassicRef link={link} />;
    return link.label;
  }

  override renderControlActionItem(value: ReportCellValue) {
    const link = readLinkCell(value);
    if (!link) return undefined;
    return (
      <StyledButton
        noPresetStyles
        label={link.label || link.icon?.tooltip}
        disabled={!canNavigate(link)}
        trackingId={LINK_TRACKING_IDS.BTN_HYBRID}
        onClick={() => navigateByCellProperties(link)}
      />
    );
  }
}
