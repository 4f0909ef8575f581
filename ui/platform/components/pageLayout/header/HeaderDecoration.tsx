/** A clock face that decorates the background of a page's header. */
export const HeaderDecoration = () => (
  <svg className="l-page-layout-svg-header__image" viewBox="0 0 320 160" aria-hidden="true">
    <circle cx="240" cy="80" r="132" />
    <circle cx="240" cy="80" r="96" />
    <circle cx="240" cy="80" r="60" />
    <path d="M240 28v52l36 22" />
  </svg>
);
