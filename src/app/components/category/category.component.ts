/*
 * Offers a fixed list of categories and sends the chosen one to the '/sub_category' route as query
 * parameters. The signed-in account decides whether this counts as a first setup, and that answer
 * travels along in the URL, so the later steps take it from there instead of working it out again.
 * Nothing is saved at this point.
 */
import { Component, computed, inject } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular';

import { InterestCategory } from '../../models/interests.model';
import { AuthenticationService } from '../../services/authentication.service';
import { SetupStepComponent } from './setup-step.component';

/** The first of three steps to an interest of the member. */
@Component({
  selector: 'app-category',
  imports: [IonContent, SetupStepComponent],
  templateUrl: './category.component.html',
  styleUrl: './category.component.scss',
})
export class CategoryComponent {
  private readonly authentication = inject(AuthenticationService);
  private readonly router = inject(Router);

  /** With the ids that the back end has for them. */
  protected readonly categories: InterestCategory[] = [
    { id: 1, name: 'Worship', icon: './assets/img/categories/houseworship.png' },
    { id: 2, name: 'Causes', icon: './assets/img/categories/community.png' },
    { id: 4, name: 'Education', icon: './assets/img/categories/education.png' },
    { id: 5, name: 'Speakers', icon: './assets/img/categories/speaker.png' },
    { id: 6, name: 'Fundraising', icon: './assets/img/categories/fundraising.png' },
    { id: 7, name: 'Others', icon: './assets/img/categories/others.png' },
  ];
  protected readonly firstName = computed(() => this.authentication.currentUserValue?.firstName);
  /** No interest is saved yet. An organisation's account has interests of its own. */
  protected readonly isFirstTime = computed(() => {
    const account = this.authentication.currentUserValue;
    // An organizationID above 0 selects organizationInfo, any other account memberInfo. Without an
    // account this is undefined, which the next line counts as a first time.
    const owner = account && account.organizationID > 0 ? account.organizationInfo : account?.memberInfo;
    // A missing owner, a missing list and an empty list all give true; a single saved preference
    // gives false.
    return !owner?.catergoryPreferences?.length;
  });

  protected next(categoryID: number, selectedCategory: string): void {
    // Choosing Education as a newcomer leads to categoryID=4, selectedCategory=Education and
    // isFirstTime=true in the URL.
    const queryParams = { categoryID, selectedCategory, isFirstTime: this.isFirstTime() };
    void this.router.navigate(['/sub_category'], { queryParams });
  }
}
