/*
 * Switches between a list of letters and the form for one of them, depending on the `id` in the
 * address. The buttons change the view by opening the same page with another `id`, so no state is
 * kept here. In both views, `Loaded` fetches the data first and then renders the form or the rows.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { Icon } from '../../../../ui/platform/components/icons/Icon';
import { EmptyNotice } from '../../../../ui/platform/components/messages/EmptyNotice';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { Router } from '../../../../ui/platform/core/router/Router';
import { type Letter, loadLetter, loadLetters } from '../../data/letters';
import { Card } from '../../parts/Card';
import { Loaded } from '../../parts/Loaded';
import { openSitePage, SitePageLink } from '../../parts/SitePageLink';
import { Skeleton } from '../../parts/Skeleton';
import { Subtitle } from '../../parts/Subtitle';
import { describeLetter } from './describeLetter';
import { LetterForm } from './LetterForm';
import '../../parts/rows.css';
import './texts';

/**
 * Used for the links and buttons below, which must lead back to this page.
 */
const PAGE = 'settings/letters';
/**
 * Has no id, which is how the form can tell a new letter from a stored one.
 */
const NEW: Letter = { title: '', text: '' };

/** For administrators: lists the letters to all employees, or edits the one in the address. */
export function LettersPage() {
  // Decides the whole view: without an id the list is shown, `new` starts an empty letter, and
  // `12` loads the letter with that number.
  const id = Router.getParam('id');
  // Offered in the list only, at the top and the bottom of the page. While a letter is edited,
  // both places get null.
  const button = id ? null : (
    <StyledButton
      primary
      label={localize('site.letters.write')}
      onClick={() => openSitePage(`${PAGE}?id=new`)}
    />
  );
  // The two `Loaded` elements are alternatives, so the list isn't requested while a letter is
  // open. For `new`, the load returns the empty letter without a request, which lets both cases
  // share one path to the form.
  return (
    <PageLayout>
      <PageLayout.Header title={localize('site.letters.title')}>
        <PageLayout.Header.HeaderActions buttons={button} />
      </PageLayout.Header>
      <PageLayout.Content>
        <div className="site-narrow">
          <Subtitle>
            {id ? (
              <SitePageLink to={PAGE}>{localize('site.letters.all')}</SitePageLink>
            ) : (
              localize('site.letters.subtitle')
            )}
          </Subtitle>
          <Card>
            {id ? (
              <Loaded
                load={async () => (id === 'new' ? NEW : loadLetter(Number(id)))}
                skeleton={<Skeleton lines={10} />}
              >
                {(letter) => <LetterForm letter={letter} />}
              </Loaded>
            ) : (
              <Loaded load={loadLetters} skeleton={<Skeleton rows={2} />}>
                {({ letters }) => <LetterRows letters={letters} />}
              </Loaded>
            )}
          </Card>
        </div>
      </PageLayout.Content>
      <PageLayout.Footer>
        <PageLayout.Footer.FooterActions buttons={button} />
      </PageLayout.Footer>
    </PageLayout>
  );
}

function LetterRows({ letters }: { letters: Letter[] }) {
  // Returns early, so that no empty list element is rendered.
  if (!letters.length) {
    return <EmptyNotice illustration="empty" title={localize('site.letters.nothing')} />;
  }
  // The visible label is the same in each row, so the title is added to the accessible name.
  // Screen reader users can then tell the buttons apart.
  const edit = localize('site.letters.edit');
  return (
    <ul className="site-rows">
      {letters.map((letter) => (
        <li key={letter.id}>
          <Icon icon="icon-email" />
          <div className="site-rows__text">
            <strong>{letter.title}</strong>
            <span>{describeLetter(letter)}</span>
          </div>
          <StyledButton
            label={edit}
            ariaLabel={`${edit}: ${letter.title}`}
            onClick={() => openSitePage(`${PAGE}?id=${letter.id}`)}
          />
        </li>
      ))}
    </ul>
  );
}
