/*
 * Draws the menu of the affiliates' business dashboard, with a block of tutorials below it. A row
 * works in one of three ways: it names a route in `to`, opens a route with parameters from a press
 * handler, or runs a handler that opens no route from here. The page keeps no state and loads
 * nothing itself.
 */
import {TutorialCommonScreen} from '../core/lessons/TutorialCommonScreen';
import {openRoute} from '../core/routes/openRoute';
import {MenuRow} from '../core/ui/MenuRow';
import {SheetPage} from '../core/ui/SheetPage';
import {toast} from '../core/ui/toast';
import {showTerms} from './terms';

/**
 * Shared by the tour plans that have no page to open: a tap leaves the member where they are, with
 * a warning that the feature is in progress.
 */
const soon = () => toast.warn('এই ফিচারটি প্রক্রিয়াধীন রয়েছে');

/** Where business associates follow what they have built. */
export const Business = () => (
  <>
    <SheetPage title="এফিলিয়েট বিজনেস ড্যাশবোর্ড">
      <MenuRow icon="people-outline" title="আমার গ্রাহক চ্যানেল" to="MyChannelRootScreen" />
      <MenuRow icon="gift-outline" title="আমার টার্গেট বোনাস" to="TargetBonus" />
      <MenuRow icon="airplane-outline" title="কক্সবাজার ট্যুর প্লান" onPress={() => openRoute('TourPlan', {tourLocation: 'coxbazar'})} />
      <MenuRow icon="airplane-outline" title="ইন্ডিয়া ট্যুর প্লান" onPress={soon} />
      <MenuRow icon="airplane-outline" title="মালয়েশিয়া ট্যুর প্লান" onPress={soon} />
      <MenuRow icon="pie-chart-outline" title="আমার ইনকাম প্লান" to="IncomePlanRootScreen" />
      <MenuRow icon="document-text-outline" title="আমার ইনকাম রিপোর্ট" to="IncomeReportRootScreen" />
      <MenuRow icon="trophy-outline" title="আমার ইনকাম সামারি" to="IncomeSummaryRootScreen" />
      <MenuRow icon="checkbox-outline" title="বিজনেস এর নীতিমালা এবং শর্তাবলীঃ" onPress={() => void showTerms()} />
    </SheetPage>
    <TutorialCommonScreen data="businessTutorials" />
  </>
);
