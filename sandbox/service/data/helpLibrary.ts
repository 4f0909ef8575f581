/*
 * Builds the list of pages that the help search looks through. Each help topic gives nine pages:
 * its own text, four questions and four articles, whose titles come from templates filled by
 * `fill`. Three pages written by hand follow. A last pass over the joined list adds source, author
 * and age from each page's position, so the values are the same at each start but shift when a
 * topic is added or moved.
 */
import { helpTopics } from './documentation';
import { type Text, text } from './languages';

/** A page that the search in the help can find. */
export interface HelpPage {
  category: 'online_docs' | 'feeditem' | 'knowledge__kav';
  /**
   * Follows from the category: `documentation` for `online_docs`, `community` for the other two.
   */
  source: string;
  /** The page's path below "/ta/documentation". */
  path: string;
  /**
   * Can be missing, as for one question below, so code that shows or searches titles needs to
   * allow for that.
   */
  title?: Text;
  content: Text;
  /**
   * Undefined for `online_docs`; other pages take the authors in turn.
   */
  author?: string;
  /** How long ago the help page was published, in days. */
  age: number;
  /** The client's page that the help is about. */
  route?: string;
}

const AUTHORS = ['Zoë Brüning', 'Noël Lefèvre', 'Ioana Pătrașcu', 'Support & training'];

/** Questions about a topic, whose title replaces "{0}". */
const DISCUSSIONS = [
  text(
    '{0}: what about public holidays?',
    '{0}: Was gilt an Feiertagen?',
    '{0} : et les jours fériés ?',
  ),
  text(
    '{0} when I work in two departments',
    '{0}, wenn ich in zwei Abteilungen arbeite',
    '{0} quand on travaille dans deux services',
  ),
  text(
    '{0}: who can change it after payday?',
    '{0}: Wer kann nach dem Zahltag etwas ändern?',
    '{0} : qui peut modifier après la paie ?',
  ),
  text('{0} in the phone app', '{0} in der App', '{0} dans l’application'),
];

/**
 * The position gives the number in the path, so the first template becomes `#article-1`. The pages
 * written by hand use 9, which keeps their paths apart from the generated 1 to 4.
 */
const ARTICLES = [
  text('{0}, step by step', '{0}, Schritt für Schritt', '{0}, pas à pas'),
  text('{0}: five common mistakes', '{0}: Fünf häufige Fehler', '{0} : cinq erreurs fréquentes'),
  text('{0} for managers', '{0} für Führungskräfte', '{0} pour les responsables'),
  text('{0}: what changes this year', '{0}: Was sich ändert', '{0} : ce qui change cette année'),
];

/**
 * Replaces only the first `{0}` of each language, so a template can hold just one.
 */
const fill = (template: Text, title: Text): Text => ({
  en: template.en.replace('{0}', title.en),
  de: template.de.replace('{0}', title.de),
  fr: template.fr.replace('{0}', title.fr),
});

/** The help texts, each with questions and articles about it. */
export const helpLibrary: HelpPage[] = [
  ...helpTopics.flatMap(({ id, title, meaning, body, route }) => {
    // Spread first in each page, so that questions and articles can replace the path with one that
    // has an anchor.
    const about = { path: id, route };
    return [
      { ...about, category: 'online_docs' as const, title, content: meaning },
      ...DISCUSSIONS.map((template, index) => ({
        ...about,
        category: 'feeditem' as const,
        path: `${id}#question-${index + 1}`,
        title: fill(template, title),
        content: meaning,
      })),
      ...ARTICLES.map((template, index) => ({
        ...about,
        category: 'knowledge__kav' as const,
        path: `${id}#article-${index + 1}`,
        title: fill(template, title),
        content: body[index % body.length] ?? meaning,
      })),
    ];
  }),
  {
    category: 'online_docs' as const,
    path: '',
    title: text('All help pages', 'Alle Hilfetexte', 'Tous les textes d’aide'),
    content: text('From A to Z.', 'Von A bis Z.', 'De A à Z.'),
  },
  {
    // A question in the help that has no title.
    category: 'feeditem' as const,
    path: 'overtime#question-9',
    content: text(
      'Does the drive to another warehouse count?',
      'Zählt die Fahrt zu einem anderen Lager?',
      'Le trajet vers un autre entrepôt compte-t-il ?',
    ),
  },
  {
    category: 'knowledge__kav' as const,
    path: 'contact-data#article-9',
    title: text(
      'Moving house in five minutes',
      'Umzug in fünf Minuten',
      'Déménager en cinq minutes',
    ),
    content: text(
      'Change your address, tell payroll & tax, and choose who we call.',
      'Adresse ändern, Lohn & Steuer informieren, Notfallkontakt wählen.',
      'Changez d’adresse, prévenez la paie & les impôts, choisissez un contact.',
    ),
  },
].map((page, index) => ({
  ...page,
  source: page.category === 'online_docs' ? 'documentation' : 'community',
  author: page.category === 'online_docs' ? undefined : AUTHORS[index % AUTHORS.length],
  age: 3 + ((index * 17) % 400),
}));
