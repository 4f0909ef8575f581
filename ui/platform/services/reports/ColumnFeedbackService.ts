import { BaseService } from '../../core/http/BaseService';
import { EXPLAINED_IN_PLACE } from '../DataService';

const client = new BaseService();

export interface ColumnFeedback {
  reportName: string;
  columnName: string;
  comment: string;
}

export const ColumnFeedbackService = {
  /** Sends the user's request for a column that a report doesn't have. */
  sendColumnFeedback: ({ reportName, columnName, comment }: ColumnFeedback) =>
    client.post(
      '/ui/reports/feedback',
      { report_name: reportName, column_name: columnName, comment },
      undefined,
      EXPLAINED_IN_PLACE,
    ),
};
