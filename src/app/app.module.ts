import { HTTP_INTERCEPTORS, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { ApplicationRef, DoBootstrap, NgModule } from '@angular/core';
import { BrowserModule } from '@angular/platform-browser';
import {
  provideRouter,
  RouteReuseStrategy,
  TitleStrategy,
  withComponentInputBinding,
  withRouterConfig,
} from '@angular/router';
import { IonicRouteStrategy, provideIonicAngular } from '@ionic/angular';

import { registerIcons } from '../theme/icons';
import { fancyAnimation } from './animations/fancy-animation';
import { AppComponent } from './app.component';
import { routes } from './app.routes';
import { AppBarTitle } from './services/app-bar-title';
import { ErrorInterceptor } from './services/error.interceptor';
import { JwtInterceptor } from './services/jwt.interceptor';

@NgModule({
  imports: [BrowserModule],
  providers: [
    provideIonicAngular({
      useSetInputAPI: true,
      mode: 'md',
      navAnimation: fancyAnimation,
      spinner: 'crescent',
      animated: !matchMedia('(prefers-reduced-motion: reduce)').matches,
      // Ionic must not handle the phone's back button: `NativeActions` does.
      hardwareBackButton: false,
    }),
    { provide: RouteReuseStrategy, useClass: IonicRouteStrategy },
    // "computed" stores the number of each step in the browser's history, which `PageStepsDirective` needs.
    provideRouter(routes, withComponentInputBinding(), withRouterConfig({ canceledNavigationResolution: 'computed' })),
    { provide: TitleStrategy, useClass: AppBarTitle },
    provideHttpClient(withInterceptorsFromDi()),
    // A request passes the interceptors in this order, and its reply in the reverse order.
    { provide: HTTP_INTERCEPTORS, useClass: JwtInterceptor, multi: true },
    { provide: HTTP_INTERCEPTORS, useClass: ErrorInterceptor, multi: true },
  ],
})
export class AppModule implements DoBootstrap {
  constructor() {
    registerIcons();
  }

  ngDoBootstrap(app: ApplicationRef): void {
    app.bootstrap(AppComponent);
  }
}
