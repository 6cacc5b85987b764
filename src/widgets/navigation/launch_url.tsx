/** Opens the legal pages of the app's web site. */

import { useTexts } from '../../l10n/use_texts';
import { BrowserTabError, launchUrlFull } from '../../platform/browser_tab';
import { LOG } from '../../platform/logger';
import { openDialog } from './navigator';
import { NoticeDialog } from './notice_dialog';

interface LegalPaths {
  readonly terms: string;
  readonly privacy: string;
}

const english: LegalPaths = { terms: '/terms-and-conditions/', privacy: '/privacy-policy/' };

// biome-ignore format: a table
const legalPaths: Readonly<Record<string, LegalPaths>> = {
  fr: { terms: '/fr/conditions-generales/', privacy: '/fr/politique-de-confidentialite/' },
  pt: { terms: '/pt/termos-e-condicoes/', privacy: '/pt/politica-de-privacidade/' },
  es: { terms: '/es/terminos-y-condiciones/', privacy: '/es/politica-de-privacidad/' },
  de: { terms: '/de/nutzungsbedingungen/', privacy: '/de/datenschutzerklarung/' },
  it: { terms: '/it/termini-e-condizioni/', privacy: '/it/informativa-sulla-privacy/' },
  ja: { terms: '/ja/利用規約/', privacy: '/ja/プライバシーポリシー/' },
  ko: { terms: '/ko/이용약관/', privacy: '/ko/개인정보-처리방침/' },
};

function legalAddress(page: keyof LegalPaths, language: string): string {
  const host = import.meta.env.VITE_SITE_HOST ?? 'tavolen.example';
  return `https://${host}${(legalPaths[language] ?? english)[page]}`;
}

export const launchTermsAndConditions = (language: string) =>
  launchLegalPage('terms', language, 'launchTermsAndConditions');

export const launchPrivacyPolicy = (language: string) =>
  launchLegalPage('privacy', language, 'launchPrivacyPolicy');

async function launchLegalPage(page: keyof LegalPaths, language: string, operation: string): Promise<void> {
  try {
    await launchUrlFull(legalAddress(page, language));
  } catch (error) {
    if (!(error instanceof BrowserTabError)) throw error;
    LOG.warning(`${operation}: failed to launch browser`, error);
    openDialog(<NoBrowserDialog />);
  }
}

function NoBrowserDialog() {
  const texts = useTexts();
  return <NoticeDialog title={texts.error} text={texts.pageLoginErrorNoBrowser} />;
}
