/*
 * Renders the component gallery: a menu of pages, a toolbar and the examples of one page. The
 * settings in the address decide which page is shown, so the page can't change while the gallery
 * is open. The examples' code is loaded after the first render, and the frame around them is there
 * at once.
 */
import { useEffect, useState } from 'react';
import { IconButton } from '../../ui/platform/components/buttons/IconButton';
import { ExampleSurface } from './ExampleSurface';
import { type Example, type ExamplePage, examplePages, loadExamples } from './examplePages';
import { GalleryPages } from './GalleryPages';
import { GalleryToolbar } from './GalleryToolbar';
import { settings } from './gallerySettings';
import './Gallery.css';

/**
 * An unknown or missing page falls back to the first one, so this is undefined only if there are
 * no pages.
 */
const currentPage = examplePages.find(({ id }) => id === settings.page) ?? examplePages[0];

/** Every component of the library in its states, with a page for each example file. */
export function Gallery() {
  // One state serves both parts, so unfolding one folds the other. It stands before the early
  // returns, as React needs the same hooks in each render.
  const [unfolded, setUnfolded] = useState<'pages' | 'toolbar'>();
  if (!currentPage) return <p className="gallery__empty">There are no examples yet.</p>;
  // The examples still get their theme and density here, as `Examples` brings its own surface.
  if (settings.bare) {
    return (
      <main className="gallery__main">
        <Examples page={currentPage} />
      </main>
    );
  }

  /** Props of the buttons that expand the list of pages or the toolbar on phones. */
  const fold = (part: typeof unfolded) => ({
    'aria-expanded': unfolded === part,
    ariaControls: `gallery-${part}`,
    // A second click on the same button folds the part again.
    onClick: () => setUnfolded(unfolded === part ? undefined : part),
  });
  return (
    <div className="gallery">
      <div className="gallery__bar">
        <IconButton
          {...fold('pages')}
          rightIcon="icon-field-dpd"
          modifiers="m-monochrome m-large-font"
        >
          {currentPage.title}
        </IconButton>
        <IconButton
          {...fold('toolbar')}
          iconName="icon-settings"
          ariaLabel="Look of the examples"
        />
      </div>
      <GalleryPages currentPage={currentPage} isUnfolded={unfolded === 'pages'} />
      <main className="gallery__main">
        <GalleryToolbar isUnfolded={unfolded === 'toolbar'} />
        <h1>{currentPage.title}</h1>
        <Examples page={currentPage} />
      </main>
    </div>
  );
}

/**
 * Renders an empty surface until the module of the page has loaded.
 */
function Examples({ page }: { page: ExamplePage }) {
  const [examples, setExamples] = useState<Example[]>([]);
  useEffect(() => {
    loadExamples(page).then(setExamples);
  }, [page]);
  return (
    <ExampleSurface>
      {examples.map(({ title, Component }) => (
        <section key={title} className="gallery__example" aria-label={title}>
          <h2>{title}</h2>
          <div className="gallery__stage">
            <Component />
          </div>
        </section>
      ))}
    </ExampleSurface>
  );
}
