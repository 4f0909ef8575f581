import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { pureWrapper } from './pureWrapper';
import './texts';

interface EmptyListOptions {
  isSearched?: boolean;
  noDataMessage?: ReactNode;
  searchNoDataMessage?: ReactNode;
}

/** Passes a list the message for when it is empty, or another one after a search without results. */
export const WithSearchNoDataMessage = () =>
  pureWrapper(
    'WithSearchNoDataMessage',
    ({ isSearched, noDataMessage, searchNoDataMessage }: EmptyListOptions) => ({
      noDataMessage: isSearched
        ? (searchNoDataMessage ?? localize('core.searchNoResultsParams'))
        : (noDataMessage ?? localize('core.noDataToDisplay')),
    }),
  );
