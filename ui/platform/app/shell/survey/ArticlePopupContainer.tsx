/*
 * Connects the loading of an article with its view. The view gets the text, whether it is missing,
 * and a way to retry if there is an address.
 */
import { useCallback } from 'react';
import { throwErrorInDev } from '../../../core/errors/debugUtils';
import { useAsync } from '../../../core/react/hooks/useAsync';
import { type ArticleLink, ArticlePopupView } from './ArticlePopupView';
import { GptwService } from './GptwService';

/** Loads an article of a workplace survey into a popup. Open the popup with `ViewPopupService`. */
export function ArticlePopupContainer({
  selectedArticleLinkData,
}: {
  selectedArticleLinkData: ArticleLink;
}) {
  const { ds_alias: address } = selectedArticleLinkData;
  const load = useCallback(async () => {
    // Without an address nothing is requested, and the empty text then counts as missing.
    if (!address) return '';
    try {
      return await GptwService.getHtmlContent(address);
    } catch (error) {
      throwErrorInDev(`GPTW Overview ${error}`);
      // Thrown on so that `useAsync` learns of the failure too.
      throw error;
    }
  }, [address]);
  const { data: htmlContent = '', isLoading, refresh } = useAsync(load);
  return (
    <ArticlePopupView
      selectedArticleLinkData={selectedArticleLinkData}
      htmlContent={htmlContent}
      isMissing={!isLoading && !htmlContent.trim()}
      onRetry={address ? refresh : undefined}
    />
  );
}
