import './texts';

export interface HelpCategory {
  id: string;
  /** The category's name as the service writes it, which isn't translated. */
  label: string;
}

export const HELP_CATEGORIES: readonly HelpCategory[] = [
  { id: 'online_docs', label: 'Online Documentation' },
  { id: 'feeditem', label: 'Discussions' },
  { id: 'knowledge__kav', label: 'Knowledge' },
];

/** The groups of help pages. `title` is the key of a text. */
const GROUPS = {
  COMMUNITY: { title: 'core.helpfulLinks.community', className: 'm-community' },
  DOCUMENTATION: {
    title: 'core.helpfulLinks.onlineDocumentation',
    className: 'm-online-docs',
  },
  MY_LEARNING: { title: 'core.helpfulLinks.myLearning', className: 'm-my-learning' },
} as const;

const GROUPS_OF_CATEGORIES: Record<string, { group: keyof typeof GROUPS; icon?: string }> = {
  idea: { group: 'COMMUNITY', icon: 'idea' },
  feeditem: { group: 'COMMUNITY', icon: 'discussion' },
  knowledge__kav: { group: 'COMMUNITY', icon: 'article' },
  online_docs: { group: 'DOCUMENTATION' },
  courses: { group: 'MY_LEARNING' },
};

/** The CSS class for links of a help page group, or `undefined` if the client doesn't know the group. */
export const getGroupClass = (group = '') =>
  Object.hasOwn(GROUPS, group) ? GROUPS[group as keyof typeof GROUPS].className : undefined;

/** The group of help pages that a category belongs to, with the category's icon. */
export function findGroup(category = '') {
  const found = Object.hasOwn(GROUPS_OF_CATEGORIES, category) && GROUPS_OF_CATEGORIES[category];
  return found ? { ...GROUPS[found.group], icon: found.icon } : undefined;
}
