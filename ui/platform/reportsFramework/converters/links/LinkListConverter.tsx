/*
 * Builds one cell from several links by handing each to the shared `LinkConverter`, either as text
 * or as rendered nodes. Links that give nothing are dropped before the separators are placed, so a
 * list of A, an empty link and B reads "A; B".
 */
import { Fragment } from 'react';
import type {
  BasicReportContext,
  ReportCellValue,
} from '../../../components/lookupsReportBased/common/reportContract';
import { isObject } from '../../../runtime/objects/objectUtils';
import { CellConverter } from '../CellConverter';
import type { LinkConverter } from './LinkConverter';

const DELIMITER = '; ';

/** Several links in one cell. */
export class LinkListConverter extends CellConverter {
  constructor(private readonly linkConverter: LinkConverter) {
    super();
  }

  override getTextualData(value: ReportCellValue) {
    const { links, delimiter } = readList(value);
    const labels = links.map((link) => this.linkConverter.getTextualData(link));
    return labels.filter(Boolean).join(delimiter);
  }

  override getData(value: ReportCellValue, context?: BasicReportContext) {
    const { links, delimiter, isOnLines } = readList(value);
    // No row is passed on, so the accessible names of these links lack the row's description.
    const rendered = links.map((link) => this.linkConverter.getData(link, context)).filter(Boolean);
    if (!rendered.length) return '';
    return rendered.map((link, place) => (
      <Fragment key={place}>
        {place > 0 && (isOnLines ? <br /> : delimiter)}
        {link}
      </Fragment>
    ));
  }
}

/**
 * Wraps each entry in `properties`, the shape that `readLinkCell` expects. Anything but an array
 * counts as an empty list, and a missing or empty delimiter becomes the default.
 */
function readList(value: ReportCellValue) {
  const properties = isObject(value) && isObject(value.properties) ? value.properties : {};
  const { links, delimiter } = properties;
  return {
    links: (Array.isArray(links) ? links : []).map((link) => ({ properties: link })),
    delimiter: typeof delimiter === 'string' && delimiter ? delimiter : DELIMITER,
    isOnLines: Boolean(properties['line-break']),
  };
}
