/*
 * Demonstrates the article popup with a button per article. The list is requested once after
 * mounting, and a click passes the chosen article to `ArticlePopupContainer`, which loads the text
 * itself.
 */
import { useEffect, useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import { ArticlePopupContainer } from './ArticlePopupContainer';
import type { ArticleLink } from './ArticlePopupView';
import { GptwService } from './GptwService';

/** Buttons that open the articles with advice on good workplaces, which belong to a workplace survey. */
export function Articles() {
  const [articles, setArticles] = useState<ArticleLink[]>([]);
  useEffect(() => {
    GptwService.getArticles().then((answer) => {
      // The service's answer has no type here, hence the cast. An answer of null or without
      // articles leaves the list empty.
      setArticles((answer as { articles: ArticleLink[] } | null)?.articles ?? []);
    }, console.error);
  }, []);
  const open = (article: ArticleLink) =>
    ViewPopupService.showPopup({
      componentElement: <ArticlePopupContainer selectedArticleLinkData={article} />,
    });
  // Kept apart from the state, so this button is there even before the list arrives or if its
  // request fails. Labels serve as keys, so this one must differ from those of the articles.
  const missing = { label: 'An article that has gone', ds_alias: '/ta/survey/articles/gone.html' };
  return (
    <div style={{ display: 'flex', flexWrap: 'wrap', gap: 12 }}>
      {[...articles, missing].map((article) => (
        <StyledButton key={article.label} label={article.label} onClick={() => open(article)} />
      ))}
    </div>
  );
}
