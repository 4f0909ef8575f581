import { localize } from '@tovu/i18n';
import { CardPage } from '../../parts/CardPage';
import { Letters } from './LettersCard';
import './texts';

/** Shows the company's news: letters to all employees, which are also on the home page. */
export const OwnLettersPage = () => (
  <CardPage title={localize('site.letters.title')} subtitle={localize('site.letters.news')}>
    <Letters />
  </CardPage>
);
