/*
 * Hands the labels of the assignment pages to addSiteTexts in English, German and French. That
 * happens as the module loads, which is why the pages import it without using its export and then
 * find the texts through localize.
 */
import { addSiteTexts } from '../../addSiteTexts';

/**
 * The languages share one set of keys, so a new key belongs in each. Names in braces must match
 * what the caller passes: namePeople gives `count` to `all`, and `names` and `count` to `others`.
 */
export const texts = addSiteTexts({
  en: {
    site: {
      assignments: {
        title: 'Assignments',
        one: 'Assignment',
        add: 'New assignment',
        nothing: 'No one is assigned to a project yet',
        people: 'People',
        all: '{count} people',
        others: '{names} and {count} more',
        costCenter: 'Project',
        from: 'First day',
        workOrder: 'Work order',
        upload: 'Add work order',
      },
    },
  },
  de: {
    site: {
      assignments: {
        title: 'Einsätze',
        one: 'Einsatz',
        add: 'Neuer Einsatz',
        nothing: 'Noch ist niemand in einem Projekt eingesetzt',
        people: 'Personen',
        all: '{count} Personen',
        others: '{names} und {count} weitere',
        costCenter: 'Projekt',
        from: 'Erster Tag',
        workOrder: 'Arbeitsauftrag',
        upload: 'Arbeitsauftrag hinzufügen',
      },
    },
  },
  fr: {
    site: {
      assignments: {
        title: 'Affectations',
        one: 'Affectation',
        add: 'Nouvelle affectation',
        nothing: 'Personne n’est encore affecté à un projet',
        people: 'Personnes',
        all: '{count} personnes',
        others: '{names} et {count} autres',
        costCenter: 'Projet',
        from: 'Premier jour',
        workOrder: 'Ordre de travail',
        upload: 'Ajouter l’ordre de travail',
      },
    },
  },
});
