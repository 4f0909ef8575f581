import { getMappedName, type PivotFieldMapping } from '../contract/fieldMapping';
import type { MemberValue } from '../engine/PivotData';
import { formatIsoDate, getMonthName } from '../formats/dateCaptions';
import { MetricFormatService } from '../formats/MetricFormatService';

/** Formats dates for the user. Numbers stay numbers, as they are formatted when they are rendered. */
export function readMember(uniqueName: string, member: MemberValue, metaFields: PivotFieldMapping) {
  if (member === null) return '';
  const month = getMonthName(uniqueName, member);
  if (month) return month;
  if (typeof member === 'string') {
    return formatIsoDate(member, metaFields[uniqueName]?.type) || member;
  }
  return typeof member === 'boolean' ? String(member) : member;
}

/** Returns a function that writes the values of a field as texts, for headers and lists. */
export function createMemberWriter(uniqueName: string, metaFields: PivotFieldMapping) {
  const field = metaFields[getMappedName(uniqueName)];
  const dimension = {
    dimensionType: field?.columnDefaultFormatType || field?.type || 'string',
    dimensionFormat: MetricFormatService.getDimensionFormat(uniqueName, metaFields),
  };
  return (member: MemberValue) =>
    MetricFormatService.formatDimensionValue(readMember(uniqueName, member, metaFields), dimension);
}
