/*
 * Draws a card with a header and a list of links for each category, and an optional picture at the
 * end. Each link takes one of three ways: to another site, to a route of the app, or to an article
 * popup whose component is loaded on the click through articleSlot.
 */
import { Fragment, type ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { loadPart } from '../../runtime/loaders/loadPart';
import { Card2 } from '../cards/Card2';
import { SummaryCard } from '../cards/SummaryCard';
import { showActionPopup } from '../employeeLinks/quickLinks/showActionPopup';
import { ExternalLink } from '../links/ExternalLink';
import { SimpleLink } from '../links/SimpleLink';
import { articleSlot, type SummaryCardLink } from './articleSlot';
import { openHubPage, toHash } from './openHubPage';
import './SummaryCardHub.css';

const { Header, Body } = Card2;
const { MainContent } = Body;

export interface HubSummaryCard {
  categories: readonly {
    categoryId: string;
    label: string;
    icon?: string;
    links: readonly SummaryCardLink[];
  }[];
}

interface SummaryCardHubProps {
  card: HubSummaryCard;
  imageSrc?: string;
}

/** Further links, in a card beside the groups of links that make up the page. */
export function SummaryCardHub({ card: { categories }, imageSrc }: SummaryCardHubProps) {
  // Without categories there is no card at all, even if a picture is given.
  if (!categories.length) return null;
  // The last category is found by its id, to give its list a class of its own. The ids also serve
  // as keys, so they have to be unique.
  const lastId = categories.at(-1)?.categoryId;
  return (
    <SummaryCard>
      {categories.map(({ categoryId, label, icon, links }) => (
        <Fragment key={categoryId}>
          <Header title={label} iconProps={{ icon, title: label }} />
          <Body>
            <MainContent>
              <ul
                className={classNames('c-summary-card-hub', categoryId === lastId && 'm-last-body')}
              >
                {links.map((link) => (
                  <li
                    key={link.linkId}
                    className={classNames(
                      'c-summary-card-hub__link',
                      link.description && 'm-description',
                    )}
                  >
                    {renderLink(link)}
                  </li>
                ))}
              </ul>
            </MainContent>
          </Body>
        </Fragment>
      ))}
      {imageSrc && (
        <Body>
          <MainContent>
            <MainContent.Illustration src={imageSrc} alt="" />
          </MainContent>
        </Body>
      )}
    </SummaryCard>
  );
}

/**
 * An external address wins over everything else. Without one, recentLinkUrl makes the link open an
 * article, and only if both are missing does the route in url count.
 */
function renderLink(link: SummaryCardLink): ReactNode {
  const { linkId, label, description, externalUrl, recentLinkUrl, url } = link;
  if (!externalUrl && recentLinkUrl) {
    return <SimpleLink onClick={() => openArticle(link)}>{label}</SimpleLink>;
  }
  // Undefined without a description, so that the link refers to no missing element.
  const descriptionId = description ? `link-descr-${linkId}` : undefined;
  const shared = { modifiers: 'm-copy-sm', attrs: { 'aria-describedby': descriptionId } };
  return (
    <>
      {externalUrl ? (
        <ExternalLink {...shared} link={externalUrl} label={label} />
      ) : (
        <SimpleLink {...shared} href={toHash(url)} onClick={() => void openHubPage(url)}>
          {label}
        </SimpleLink>
      )}
      {description && (
        <div id={descriptionId} className="c-summary-card-hub__link-description">
          {description}
        </div>
      )}
    </>
  );
}

function openArticle(link: SummaryCardLink) {
  // Read at the click and not at render, so the loader may be set after the card is drawn.
  const { load } = articleSlot;
  if (!load) return;
  const loadPopup = async () => {
    const { default: ArticlePopup } = await loadPart(load());
    return <ArticlePopup selectedArticleLinkData={link} />;
  };
  // Gets the promise and not the finished popup, so showActionPopup is called right on the click,
  // before the component has loaded.
  showActionPopup(undefined, loadPopup(), link.label);
}
