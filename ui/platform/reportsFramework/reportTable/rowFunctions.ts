/*
 * Tells picture columns from others by the type that the server reports, and renders the picture
 * in a group's header row.
 */
import type { BasicReportContext } from '../../components/lookupsReportBased/common/reportContract';
import { ServerDataType } from '../../services/reports/reportTypes';
import type { ConvertersFactory } from '../converters/ConvertersFactory';
import { renderCellUsingConverter } from '../converters/cellContent';
import type { ReportColumn, ReportDataRow } from '../model/reportRecords';

export const isPicture = ({ server_data_type }: ReportColumn) =>
  server_data_type === ServerDataType.image;

/**
 * Gives the first picture column, or undefined if there is none or no list is passed.
 */
export const findPictureColumn = (columns: readonly ReportColumn[] = []) => columns.find(isPicture);

export const getNonPictureColumns = (columns: readonly ReportColumn[] = []) =>
  columns.filter((column) => !isPicture(column));

interface GroupPicture {
  /** The data of the group's header row. */
  data: ReportDataRow;
  pictureGroupColumn?: ReportColumn;
  reportContext: BasicReportContext;
  isOverflowTable?: boolean;
  convertersFactoryInstance: ConvertersFactory;
}

/**
 * Without a picture column the result is undefined, which React renders as nothing. Otherwise the
 * column only names the cell, and the other properties go to the converter as they are.
 */
export const renderGroupPicture = ({ pictureGroupColumn, ...source }: GroupPicture) =>
  pictureGroupColumn &&
  renderCellUsingConverter({ ...source, columnName: pictureGroupColumn.name });
