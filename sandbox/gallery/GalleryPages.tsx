/*
 * Renders the menu of the gallery, with a section for each family and a link for each of its
 * pages. The links keep the chosen look, as `galleryAddress` replaces only the page among the
 * settings.
 */
import { type ExamplePage, examplePages } from './examplePages';
import { galleryAddress } from './gallerySettings';

interface GalleryPagesProps {
  currentPage: ExamplePage;
  isUnfolded: boolean;
}

/**
 * A `Set` keeps the order of first appearance, so the families stay sorted as `examplePages` is.
 */
const families = [...new Set(examplePages.map(({ family }) => family))];

export const GalleryPages = ({ currentPage, isUnfolded }: GalleryPagesProps) => (
  <nav
    id="gallery-pages"
    className={isUnfolded ? 'gallery__pages m-unfolded' : 'gallery__pages'}
    aria-label="Components"
  >
    <a className="gallery__home" href="/">
      Worvio
    </a>
    {families.map((family) => (
      <section key={family}>
        <h2>{family}</h2>
        {examplePages
          .filter((page) => page.family === family)
          .map((page) => (
            <a
              key={page.id}
              ref={page === currentPage ? scrollIntoView : undefined}
              href={galleryAddress({ page: page.id })}
              aria-current={page === currentPage ? 'page' : undefined}
            >
              {page.title}
            </a>
          ))}
      </section>
    ))}
  </nav>
);

/** Scrolls the list of pages to the open page's link, since the list starts at its top on each page. */
function scrollIntoView(link: Element | null) {
  // React calls a ref with null when its element is removed.
  link?.scrollIntoView({ block: 'center' });
}
