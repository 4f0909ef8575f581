import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      insights: {
        title: 'Insights',
        subtitle: '{name}, this is how {company} has grown.',
        year: 'Year',
        people: 'People at the end of the year',
        joined: 'New in that year',
      },
    },
  },
  de: {
    site: {
      insights: {
        title: 'Auswertungen',
        subtitle: '{name}, so ist {company} gewachsen.',
        year: 'Jahr',
        people: 'Personen am Ende des Jahres',
        joined: 'Neu in diesem Jahr',
      },
    },
  },
  fr: {
    site: {
      insights: {
        title: 'Analyses',
        subtitle: '{name}, voici comment {company} a grandi.',
        year: 'Année',
        people: 'Personnes à la fin de l’année',
        joined: 'Arrivées dans l’année',
      },
    },
  },
});
