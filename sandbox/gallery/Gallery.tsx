import { useEffect, useState } from 'react';
import { ExampleSurface } from './ExampleSurface';
import { type ExamplePage, examplePages, listExamples } from './examplePages';
import { GalleryToolbar } from './GalleryToolbar';
import { galleryAddress, settings } from './gallerySettings';
import './Gallery.css';

const currentPage = examplePages.find(({ id }) => id === settings.page) ?? examplePages[0];

/** Every component of the library in its states, a page for each family. */
export function Gallery() {
  if (!currentPage) return <p className="gallery__empty">There are no examples yet.</p>;
  if (settings.bare) return <Examples page={currentPage} />;
  return (
    <div className="gallery">
      <PageList />
      <main className="gallery__main">
        <GalleryToolbar />
        <h1>{currentPage.title}</h1>
        <Examples page={currentPage} />
      </main>
    </div>
  );
}

function PageList() {
  const families = [...new Set(examplePages.map(({ family }) => family))];
  return (
    <nav className="gallery__pages" aria-label="Components">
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
}

function Examples({ page }: { page: ExamplePage }) {
  const [examples, setExamples] = useState<ReturnType<typeof listExamples>>([]);
  useEffect(() => {
    page.load().then((module) => setExamples(listExamples(module)));
  }, [page]);
  return (
    <ExampleSurface>
      {examples.map(({ title, Example }) => (
        <section key={title} className="gallery__example" aria-label={title}>
          <h2>{title}</h2>
          <div className="gallery__stage">
            <Example />
          </div>
        </section>
      ))}
    </ExampleSurface>
  );
}
