import { formatDate, formatDateTime } from '../../core/dates/dateFormatUtils';
import { getDateNames } from '../../core/dates/dateNames';
import { getDateLocale } from '../../core/dates/datePatterns';
import { getMappedName, type PivotFieldMapping } from '../contract/fieldMapping';
import type { MemberValue } from '../engine/PivotData';
import { MetricFormatService } from '../formats/MetricFormatService';

const A_DAY = /^\d{4}-\d\d-\d\d$/;

/** Dates as the user reads them. Numbers stay, as whoever draws them knows how they are written. */
export function readMember(uniqueName: string, member: MemberValue, metaFields: PivotFieldMapping) {
  if (member === null) return '';
  if (uniqueName.endsWith('Split.Month') && typeof member === 'number') {
    return getDateNames('MMMM', getDateLocale())[member - 1] ?? member;
  }
  if (typeof member === 'string') {
    const type = metaFields[uniqueName]?.type;
    if (type === 'date string' || (type === 'datetime' && A_DAY.test(member))) {
      return formatDate(member) || member;
    }
    if (type === 'datetime') return formatDateTime(member) || member;
  }
  return typeof member === 'boolean' ? String(member) : member;
}

/** Writes the members of a field in heads and lists. */
export function createMemberWriter(uniqueName: string, metaFields: PivotFieldMapping) {
  const field = metaFields[getMappedName(uniqueName)];
  const dimension = {
    dimensionType: field?.columnDefaultFormatType || field?.type || 'string',
    dimensionFormat: MetricFormatService.getDimensionFormat(uniqueName, metaFields),
  };
  return (member: MemberValue) =>
    MetricFormatService.formatDimensionValue(readMember(uniqueName, member, metaFields), dimension);
}
