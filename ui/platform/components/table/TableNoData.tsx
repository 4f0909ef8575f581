import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { NoData } from '../display/NoData';
import '../wrappers/texts';

/** Stands in a table without rows. */
export const TableNoData = ({
  message = localize('core.noDataToDisplay'),
}: {
  message?: ReactNode;
}) => <NoData message={message} />;
