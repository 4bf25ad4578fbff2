/*
 * Builds the two income menus from the lists in incomes; each row passes on its type and
 * parameter, the pair by which incomeOf finds the income again.
 */
import {openRoute} from '../core/routes/openRoute';
import type {IconName} from '../core/ui/Field';
import {MenuRow} from '../core/ui/MenuRow';
import {Page} from '../core/ui/Page';
import {reports, sums, type Income} from './incomes';

/**
 * Titles are the rows' keys, so they mustn't repeat within a list.
 */
const menu = (title: string, icon: IconName, incomes: readonly Income[]) =>
  function IncomeMenu() {
    return (
      <Page title={title}>
        {incomes.map(({title: name, type, parameter}) => (
          <MenuRow key={name} icon={icon} title={name} onPress={() => openRoute('IncomeReport', {type, parameter})} />
        ))}
      </Page>
    );
  };

export const IncomeReportRootScreen = menu('আমার ইনকাম রিপোর্ট', 'document-text-outline', reports);
export const IncomeSummaryRootScreen = menu('আমার ইনকাম সামারি', 'trophy-outline', sums);
