/*
 * Shows a survey article in a popup, in one of three states: a failure notice, a spinner, or the
 * article with its picture, category, date and text. The text passes through `removeMissingImages`
 * before it is displayed. Loading and retrying are left to the caller, which reports them through
 * the props.
 */
import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { useMemo } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { HtmlContent } from '../../../components/display/HtmlContent';
import { Spinner } from '../../../components/display/Spinner';
import { Tag } from '../../../components/display/Tag';
import { FailureNotice } from '../../../components/messages/FailureNotice';
import { POPUP_WIDTH, PopupWrapper } from '../../../components/popups/PopupWrapper';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import { formatDate } from '../../../core/dates/dateFormatUtils';
import './ArticlePopupView.css';
import '../../../components/buttons/texts';
import '../texts';

/** An article in the overview of a workplace survey. */
export interface ArticleLink {
  /**
   * Title of the popup, and also the alternative text of the thumbnail.
   */
  label: string;
  /** The address from which the article's text is loaded. */
  ds_alias?: string;
  /**
   * Address of a picture above the text. Without one, no picture is rendered.
   */
  thumbnail?: string;
  /**
   * Shown in the user's date format, whose letters are capitalised first: `dd.MM.yyyy` becomes
   * `DD.MM.YYYY`, and 2024-02-12 reads 12.02.2024.
   */
  publishedAt?: string;
  /** The category of the article. */
  tag?: string;
}

/**
 * Modifiers of the category's tag. The keys must match the `tag` of an article letter for letter,
 * so they are not texts to translate or reword.
 */
const CATEGORY_COLORS = new Map([
  ['Recruitment & Onboarding', 'm-rose-dark'],
  ['Development', 'm-violet-dark'],
  ['Retention', 'm-lime-dark'],
  ['Offboarding', 'm-charcoal-dark'],
  ['Diversity & Inclusion', 'm-ocean-dark'],
  ['Employee Well-being', 'm-magenta-dark'],
  ['Innovation', 'm-lemon-dark'],
  ['General', 'm-teal-dark'],
]);

interface ArticlePopupViewProps {
  selectedArticleLinkData: ArticleLink;
  /** The text of the article. Empty until it has loaded. */
  htmlContent: string;
  /** Whether the article's text couldn't be loaded. */
  isMissing?: boolean;
  /** Loads the article again. Set if another attempt may succeed. */
  onRetry?: () => void;
}

/**
 * Shared by the popup's frame and the button in its footer. The wrapper keeps their event
 * arguments from reaching the service.
 */
const close = () => ViewPopupService.close();

/**
 * `isMissing` wins over the text, so a reply of mere spaces gives the notice and not an empty
 * article. An empty text that isn't missing means that loading goes on.
 */
export function ArticlePopupView({
  selectedArticleLinkData: { label, thumbnail, publishedAt, tag },
  htmlContent,
  isMissing = false,
  onRetry,
}: ArticlePopupViewProps) {
  // Parses the article again only when its text changes, not on each render.
  const content = useMemo(() => removeMissingImages(htmlContent), [htmlContent]);
  // An unknown or absent category gets no colour class; its label is still shown.
  const color = CATEGORY_COLORS.get(tag ?? '') ?? '';
  return (
    <PopupWrapper width={POPUP_WIDTH.XXWIDE} isMaxHeight onClose={close}>
      <PopupWrapper.Header title={label} />
      <PopupWrapper.Body>
        {isMissing && <Failure onRetry={onRetry} />}
        {!isMissing && !htmlContent && <Spinner />}
        {!isMissing && htmlContent && (
          <div className="c-articlepopup__content">
            {thumbnail && <img className="c-articlepopup__thumbnail" src={thumbnail} alt={label} />}
            {tag && (
              <div className="c-articlepopup__tag">
                <Tag label={tag} modifiers={`m-small m-miscellaneous ${color}`} />
              </div>
            )}
            {publishedAt && (
              <div className="c-articlepopup__published-at">
                {formatDate(publishedAt, User.locale?.date_format?.toUpperCase())}
              </div>
            )}
            <HtmlContent
              className="c-articlepopup__main-content"
              containerTag="div"
              content={content}
            />
          </div>
        )}
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton
          label={localize('actions.close')}
          trackingId="596ee434-c095-4f7e-af11-7a8bc4bbe9f0"
          onClick={close}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

/**
 * Without `onRetry`, as for an article that has no address, the notice offers no button.
 */
const Failure = ({ onRetry }: Pick<ArticlePopupViewProps, 'onRetry'>) => (
  <FailureNotice onTryAgain={onRetry}>{localize('core.articleNotLoaded')}</FailureNotice>
);

/** Removes images whose address is a mere path, since they exist only on the article's own site. */
function removeMissingImages(html: string) {
  // The content of a template is inert, so images aren't requested while the markup is being
  // parsed.
  const template = document.createElement('template');
  template.innerHTML = html;
  // The selector compares the attribute as written: `/gone.png` goes, while a full address stays.
  // The list is static, so removing images during the loop skips none.
  for (const image of template.content.querySelectorAll('img[src^="/"]')) image.remove();
  return template.innerHTML;
}
